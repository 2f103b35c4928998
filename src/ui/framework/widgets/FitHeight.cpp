/*
 * Hands an object's height over to a size fitter once, at creation, and first takes away any
 * height set by its layout element.
 */
#include "ui/framework/widgets/FitHeight.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/SizeFitter.h"

COMPONENT(FitHeight, Component, FIELDS(), ACTIONS())

void FitHeight::Created() {
    // The size that the layout says no longer counts.
    if (const Ref<LayoutElement> said = GetComponent<LayoutElement>()) {
        // Only the height is given up; the width goes back as it was.
        said->SetLeast({said->Least().X, -1});
        said->SetPreferred({said->Preferred().X, -1});
    }
    Object().AddComponent<SizeFitter>()->SetHeightFit(SizeFitter::Fit::Preferred);
}
