#include "ui/framework/widgets/Button_Type1.h"

#include "engine/SceneObject.h"
#include "engine/ui/Button.h"

COMPONENT(Button_Type1, Component, FIELDS(_Button, _Enable_True_Object, _Enable_False_Object), ACTIONS(SetEnable))

void Button_Type1::SetEnable(bool bEnable) {
    _Enable_True_Object->SetActive(bEnable);
    _Enable_False_Object->SetActive(!bEnable);
    // The label of the button stands beside it, under the same parent.
    Control::SetWordsPale(*Object().Parent(), Object().GetComponentInParent<Control>(), !bEnable);
}
