// The check before a party's dungeon: which members can enter, and who is ready. The leader starts the dungeon.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/Forward.h"

class Image;
class PartyDungeonMember_ListItem;
class Text;

class PartyDungeonConfirm : public Component {
public:
    static Ref<PartyDungeonConfirm> OfScreen();         // null without the older screen; the window may be hidden
    void SetDunsoenInfo(const SP_PARTYDUNGEON& packet); // who can enter and who is ready, as the server tells it
    void ButtonUpdate();
    void ReadyButtonClick(); // the leader starts the dungeon; others say that they are ready, or no longer
    void ExitButtonClick();  // leaves the party
    void OpenInfo();
    void CloseInfo();
    void SetPartyMemberInfo(std::span<const PartyMemberInfo> members); // the party has changed

    // By member number, beginning with member 1. All messages about a party list its members in that order.
    List<Ref<PartyDungeonMember_ListItem>> PartyList;
    Ref<SceneObject> Contents;
    Ref<Image> ReadyButton;
    Ref<Text> ReadyButtonText;
    Ref<Text> Text_Dungeon; // the dungeon's name and price
    Ref<SceneObject> PartyDungeonInfoButton;
    bool bReady = false;    // whether the player is ready
    bool bPossible = false; // whether the leader can start the dungeon

    PartyDungeonConfirm() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;
};

class PartyDungeonMember_ListItem : public Component {
public:
    void SetPartyMemberInfo(const PartyMemberInfo& member);     // who he is
    void SetPartyMemberInfo(const stDungeonMemberInfo& member); // whether he can enter and is ready
    void ShowName(const std::string& name);
    void SetPartyInfo(int type, float fValue); // type: PartyNews::Life or Mana; fValue: from 0 to 1

    Ref<Text> NameText;
    Ref<Image> JobImage, HpImage, MpImage;
    Ref<Text> LevelText, StateText;
    Ref<SceneObject> ReadyCheckBox, WaitingText; // one of them is shown

    PartyDungeonMember_ListItem() : Component(Steps::None) {}

private:
    uint32_t character = 0; // whom the row shows
};
