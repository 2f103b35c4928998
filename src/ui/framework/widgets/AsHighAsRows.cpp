#include "ui/framework/widgets/AsHighAsRows.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"

COMPONENT(AsHighAsRows, Component, FIELDS(Least), ACTIONS())

void AsHighAsRows::Enabled() {
    settling = 3;
}
void AsHighAsRows::Disabled() {
    if (most > 0) Object().Rectangle()->SetHeight(most);
}
void AsHighAsRows::LateStep() {
    RectTransform& panel = *Object().Rectangle();
    if (most == 0) most = panel.Height();
    float needed = 0;
    for (const Ref<ScrollView>& list : Object().GetComponentsInChildren<ScrollView>()) {
        const Ref<SceneObject> around = list->Object().Parent();
        if (!list->Content || !list->Viewport || around->GetComponentInParent<ScrollView>()) continue;
        if (settling > 0) list->Content->RebuildNow();
        needed = std::max(needed, panel.Height() - list->Viewport->Height() + list->Content->Height());
    }
    settling = std::max(settling - 1, 0);
    needed = std::clamp(needed, std::min(Least, most), most);
    if (std::abs(needed - panel.Height()) > 0.5f) panel.SetHeight(needed);
}
