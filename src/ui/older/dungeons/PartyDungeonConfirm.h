// The check before the dungeon of a party: who may go, and who is ready. The leader starts it.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/Forward.h"

class Image;
class PartyDungeonMember_ListItem;
class Text;

class PartyDungeonConfirm : public Component {
public:
    static Ref<PartyDungeonConfirm> OfScreen(); // shown or not; may be none
    void SetDunsoenInfo(const SP_PARTYDUNGEON& packet);
    void ButtonUpdate();
    void ReadyButtonClick();
    void ExitButtonClick(); // leaves the party
    void OpenInfo();
    void CloseInfo();
    void SetPartyMemberInfo(std::span<const PartyMemberInfo> members);
    void SetPartyInfo(int index, int type, float fValue); // of the member at that place: a PartyNews

    List<Ref<PartyDungeonMember_ListItem>> PartyList;
    Ref<SceneObject> Contents;
    Ref<Image> ReadyButton;
    Ref<Text> ReadyButtonText;
    Ref<Text> Text_Dungeon; // with its price
    Ref<SceneObject> PartyDungeonInfoButton;
    bool bReady = false;    // the player is
    bool bPossible = false; // it can be started

    PartyDungeonConfirm() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;
};

class PartyDungeonMember_ListItem : public Component {
public:
    void SetPartyMemberInfo(const PartyMemberInfo& member);
    void SetPartyMemberInfo(const stDungeonMemberInfo& member);
    void SetPartyInfo(int type, float fValue); // PartyNews::Life or Mana

    Ref<Text> NameText;
    Ref<Image> JobImage, HpImage, MpImage;
    Ref<Text> LevelText, StateText;
    Ref<SceneObject> ReadyCheckBox;

    PartyDungeonMember_ListItem() : Component(Steps::None) {}
};
