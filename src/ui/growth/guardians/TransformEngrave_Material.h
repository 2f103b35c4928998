// A place of the engraving panels: the stones of one group, of which it shows one. The player can put another of them
// in.
#pragma once

#include "engine/Component.h"
#include "engine/Handlers.h"

class Image;
class ItemIcon_New;
class Text;
enum class enum_SetToEngraveGroupType : int32_t;

class TransformEngrave_Material : public Component {
public:
    using Event = Handlers<Ref<TransformEngrave_Material>>;

    void SetToEngraveGroup(int i32Transform_Engrave_GroupIndex, enum_SetToEngraveGroupType e_SettingType);
    void SetItemIcon_Index(int i32ItemIndex);
    bool HasMaterial() const; // the player has what it shows
    void ActiveEffect();
    void DeActiveEffect();
    // However often an owner asks, its operation is called once.
    template <typename Owner, typename Base>
    static void Regist(Event& event, Owner* owner, void (Base::*operation)(Ref<TransformEngrave_Material>)) {
        event.Remove(owner, operation);
        event.Add(owner, operation);
    }

    void OnClick_Switch();
    void OnClickItemIcon() { _Event_OnClick_ItemIcon.Fire(this); }
    void OnClick_Explain() { _Event_OnClick_Explain.Fire(this); }

    Event OnSwitched, _Event_OnClick_ItemIcon, _Event_OnClick_Explain;

    Ref<ItemIcon_New> _ItemIcon;
    Ref<Image> _Image_Blur; // covers what the player doesn't have
    Ref<Text> _Text_MaterialName;
    Ref<SceneObject> _obj_Material; // an effect
    Ref<SceneObject> _obj_SwitchItem;

    TransformEngrave_Material() : Component(Steps::None) {}

private:
    bool KeepsStone(int group, enum_SetToEngraveGroupType how) const; // the shown one may stay
    int StoneOf(int group, const List<int>& stones, enum_SetToEngraveGroupType how) const;
    void ErrorProcess(); // empty and hidden
    void Blur(bool on);

    int _i32Transform_Engrave_GroupIndex = -1; // none
};
