// One place on the panel for engraving. It stands for a group of stones and shows one of them. The player can change to
// another stone of the group.
#pragma once

#include "engine/Component.h"
#include "engine/Handlers.h"

class Image;
class ItemIcon_New;
class Text;

// Which stone is chosen by itself: the first one, or the one that is chosen already if it still fits.
enum class enum_SetToEngraveGroupType : int32_t {
    ToFirst = 0,
    RemainSameItem_If_It_Same_GroupIndex = 1,
    Auto = 2,
    RemainSameItem_If_It_Same_GroupIndex_And_HasItem = 3
};

class TransformEngrave_Material : public Component {
public:
    using Event = Handlers<Ref<TransformEngrave_Material>>;

    // e_SettingType: which stone of the group it shows.
    void SetToEngraveGroup(int i32Transform_Engrave_GroupIndex, enum_SetToEngraveGroupType e_SettingType);
    void SetItemIcon_Index(int i32ItemIndex); // shows this stone
    bool HasMaterial() const;                 // whether the player has the shown stone
    void ActiveEffect();                      // the stone is used
    void DeActiveEffect();
    // Adds the owner to the event. Calling this again doesn't add it twice.
    template <typename Owner, typename Base>
    static void Regist(Event& event, Owner* owner, void (Base::*operation)(Ref<TransformEngrave_Material>)) {
        event.Remove(owner, operation);
        event.Add(owner, operation);
    }

    void OnClick_Switch(); // lets the player choose another stone of the group, see OnSwitched
    void OnClickItemIcon() { _Event_OnClick_ItemIcon.Fire(this); }
    void OnClick_Explain() { _Event_OnClick_Explain.Fire(this); }

    Event OnSwitched, _Event_OnClick_ItemIcon, _Event_OnClick_Explain;

    Ref<ItemIcon_New> _ItemIcon;
    Ref<Image> _Image_Blur; // darkens a stone that the player doesn't have
    Ref<Text> _Text_MaterialName;
    Ref<SceneObject> _obj_Material; // the effect on the place
    Ref<SceneObject> _obj_SwitchItem;

    TransformEngrave_Material() : Component(Steps::None) {}

private:
    bool KeepsStone(int group, enum_SetToEngraveGroupType how) const; // whether the shown stone may stay
    int StoneOf(int group, const List<int>& stones, enum_SetToEngraveGroupType how) const;
    void ErrorProcess(); // empties the place and hides it

    int _i32Transform_Engrave_GroupIndex = -1; // -1: none
};
