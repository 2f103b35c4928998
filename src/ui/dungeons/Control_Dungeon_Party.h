// The page of the dungeon window with party dungeons: the list of bosses, the details of the chosen one, and the room
// in which the members get ready. The source of the last two is Control_BossInfo.cpp.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Control_BossInfo;
class Control_CreatePartyDungeon;
class Control_Dungeon_Party;
class Image;
class ItemIcon_New;
class Text;
class _TextData_PartyDungeon;
struct PartyDungeonMemberInfo;
struct SP_PARTY_DUNGEON_SETTING;

// The picture, the name and the conditions of a boss, in the list and in the room.
class PartyDungeonBoss : public Component {
public:
    void Show(const _TextData_PartyDungeon& dungeon, int tickets); // red: what the player lacks

    Ref<Text> text_BossName, text_Need_Ticket, text_CanDay, text_Least_MyungHo;
    Ref<Image> image_BossBG, image_BossImage, image_BossEdge;

    PartyDungeonBoss() : Component(Steps::None) {}
};

class ListItem_PartyDungeon : public PartyDungeonBoss {
public:
    void ClickBossList();
    void Mark(bool isChosen);

    int iDungeon_Index = 0;
    Ref<Image> image_MainLine;
    Ref<SceneObject> Image_Select_Box;
};

class Control_Dungeon_Party : public UICon {
public:
    void Open() override;
    void UpdateUI(); // the player may have other tickets, another title or another party now
    void SetList();
    void SetListItem(ListItem_PartyDungeon& row, const _TextData_PartyDungeon& dungeon);
    void UpdateTicketCount();
    // Called when the server has asked the members whether they are ready.
    void Gather(const SP_PARTY_DUNGEON_SETTING& party);
    static std::string PartyDungeonUseDow(const _TextData_PartyDungeon& dungeon); // the days on which it is open

    int iHave_Ticket = 0;
    Ref<Text> Text_Have_Ticket;
    Ref<Image> Image_PartyDungeonTicket;
    List<Ref<ListItem_PartyDungeon>> ListItem_PartyDungeons;
    Ref<Control_BossInfo> control_BossInfo;
    Ref<Control_CreatePartyDungeon> control_CreatePartyDungeon;
};

class Control_BossInfo : public Component {
public:
    static constexpr int Easiest = 1;               // difficulties count from here
    void BossInfoSet(int _dIndex, int _difficulty); // shows that boss; does nothing if the table doesn't have it
    void ClickDifficulty(int difficulty);           // shows the same boss with another difficulty
    void ClickStart();                              // asks the party's members whether they are ready
    void ItemInfoOpen();                            // lists everything that the boss can drop

    int iDungeonIndex = 0, iDifficulty = Easiest;
    int iGroupID = 0; // the list of what the boss can drop
    List<Ref<Text>> Text_Difficulty, Text_Stage_Name, Text_Stage_Goal;
    List<Ref<SceneObject>> list_Stage_Info;
    List<Ref<ItemIcon_New>> list_ItemIcon;
    Ref<Text> Text_Need_MyungHo, Text_Stage_Time, Text_ItemInfoTopName;

    Control_BossInfo() : Component(Steps::None) {}

private:
    void ShowRewards(const _TextData_PartyDungeon& dungeon);
};

class ListItem_PartyPlayer : public Component {
public:
    void Setting(const PartyDungeonMemberInfo& member);
    void StateSetting(int state); // state: a value of ReadyAnswer
    void Wait(float seconds);     // starts the gauge for the time to answer
    void WaitSliderInit();        // hides the gauge

    uint32_t i32PlayerUnique = 0;
    bool IsReady = false;
    Ref<Text> text_PlayerMyungHo, text_PlayerName, text_PlayerMunPa, text_PlayerState;
    Ref<Image> image_ResponsFill, image_BanPaIcon;
    Ref<SceneObject> Gauge; // shows the time to answer while it runs

private:
    Routine PartyDungeonJoinWait(float ftime);
    RunningRoutine corTime;
};

class Control_CreatePartyDungeon : public UICon {
public:
    using UICon::Open;
    void Open(const _TextData_PartyDungeon& dungeon, int tickets);
    void Close() override; // cancels the gathering
    void PlayerSetting(const SP_PARTY_DUNGEON_SETTING& party);
    void PlayerStateSetting(int result, uint32_t playerUnique); // a member's answer: a value of ReadyAnswer
    void StartPartyDungeon();
    void End(); // the dungeon has begun, or the gathering was cancelled

    Ref<PartyDungeonBoss> Boss;
    Ref<Image> Button_Start;                          // dark until all members have agreed
    List<Ref<ListItem_PartyPlayer>> list_PartyPlayer; // the leader comes first

protected:
    void Disabled() override;

private:
    void LightStart();

    bool isGathering = false;
};
