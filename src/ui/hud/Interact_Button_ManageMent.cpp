#include "ui/hud/Interact_Button_ManageMent.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameOption.h"
#include "ui/framework/ShowPart.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(Interact_Button, Component, FIELDS(_button, _Bottom_Text, _Image), ACTIONS())
COMPONENT(Interact_Button_ManageMent, Component, FIELDS(Template, _gridLayout, _Pooled_Obj_Parent), ACTIONS())

void Interact_Button::SetImage(const std::shared_ptr<Sprite>& picture) {
    if (picture) _Image->SetSprite(picture);
    ShowPart(_Image, picture != nullptr);
}
void Interact_Button::Set_Button_Text(const std::string& str) {
    if (!str.empty()) _Bottom_Text->SetText(str);
    ShowPart(_Bottom_Text, !str.empty());
}

// --- What is near

void PCExample::AddLisner(uint64_t Key, const Ref<Clickable>& object) {
    if (_Dic_Interact_List.Contains(Key)) return Log::Error("Same Key Try_AddLisner");
    _Dic_Interact_List.Add(Key, object);
    Set_DistanceValue();
}
void PCExample::RemoveLisner(uint64_t Key) {
    if (!_Dic_Interact_List.Contains(Key)) return;
    RemoveReachAbleList(Key);
    _Dic_Interact_List.Remove(Key);
}
void PCExample::RemoveReachAbleList(uint64_t Unique) {
    if (!_Dic_Interact_Button.Contains(Unique)) return;
    buttons.AddPool(_Dic_Interact_Button[Unique]);
    _Dic_Interact_Button.Remove(Unique);
}

void PCExample::Set_DistanceValue() {
    if (_Dic_Interact_Button.Empty()) return;
    const Ref<PC> me = Game()._FieldObjectManage->GetMyPC();
    if (!me) return;
    const float reach = std::min(Game().gameOption->MyPc_InteractRange, Game().gameOption->NPC_InteractRange);
    List<uint64_t> left;
    for (const auto& [key, button] : _Dic_Interact_Button) {
        const Ref<Clickable> object = _Dic_Interact_List.Get(key);
        if (!object || Vector3::Distance(object->Object().Position(), me->Object().Position()) > reach) left.Add(key);
    }
    for (uint64_t key : left) RemoveReachAbleList(key);
}

// --- Buttons

Ref<Interact_Button> Interact_Button_ManageMent::Active_Button() {
    if (pool.Empty()) AddPool(SceneObject::Copy(&Template->Object())->GetComponent<Interact_Button>());
    const Ref<Interact_Button> button = pool.First();
    pool.RemoveAt(0);
    SceneObject& object = button->Object();
    object.SetParent(_gridLayout, Keep::Local);
    object.SetLocalScale(Vector3::One);
    object.SetAsFirstSibling();
    object.SetActive(true);
    return button;
}
void Interact_Button_ManageMent::AddPool(const Ref<Interact_Button>& used) {
    used->_button->OnClick.Clear();
    used->Object().SetActive(false);
    used->Object().SetParent(_Pooled_Obj_Parent, Keep::Local);
    pool.Add(used);
}
