// The page of the clan's window with this week's missions. Members accept missions, carry them out and take the
// rewards.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Image;
class Text;
class _TextData_QuestInfo_New;
struct MunpaMission_Data;

class ListItem_Munpa_Mission : public ListItem {
public:
    // key: the mission's number in the table of quests.
    void Setting(int key, MissionState state, const _TextData_QuestInfo_New& quest, const MunpaMission_Data& mission);
    void ClickQuestAccept(); // accepts the mission, gives it up or takes its reward
    void TSetting();         // for developers: shows what the layout names below, without the server

    MissionState _MissionState = MissionState::Lock;
    int i32MissionKey = 0; // the mission's number in the table of quests

    Ref<Text> Text_Title, Text_Expain;
    Ref<Image> Image_CurTarget;
    Ref<Text> Text_CurTarget_Value;
    Ref<Image> Image_ButtonState;
    Ref<SceneObject> Image_Badge;
    Ref<Text> Text_ButtonState;
    Ref<SceneObject> Go_Proof, Go_Exp, Go_Contribution;
    Ref<Text> Text_Coin, Text_Exp_Value, Text_MunpaCoin;

    // --- For TSetting: the title, the end of the explanation's key, and the rest of a mission
    std::string _Tstr_Title, _Tstr_Expain;
    MissionState _TState = MissionState::UnAccepted;
    int _Ti32_CurValue = 0, _Ti32_TargetValue = 0, _Ti32_ProofValue = 0, _Ti32_ExpValue = 0,
        _Ti32_ContributionValue = 0;

private:
    void ShowRewards(int coins, int exp, int plaques);
    void MissionState_Update(MissionState state);
};

// Describes a mission before the player accepts it.
class Control_MissionInfo : public UICon {
public:
    using UICon::Open;
    void Open(int mission); // mission: its number in the table of quests
    void ClickAccept();

    Ref<Text> Text_Title, Text_Explain, Text_MunpaCoinValue, Text_CoinValue, Text_ExpValue;
    int missionIdx = 0;
};

class MunpaMissionCon : public UICon {
public:
    void Open() override;
    void Close() override;
    void MissionInfo_Receive(const SP_MUNPA_MISSION_LIST& missions);
    void ClickReward(const ListItem_Munpa_Mission& row); // accepts the mission, gives it up or takes its reward
    void ClickRefresh();                                 // replaces the missions by others
    static void ClickReward_Receive(int _i32Index); // the reward was taken, here or in the list of quests: shows it
    static void Reward_Receive();                   // called after the player has seen the reward

    List<Ref<ListItem_Munpa_Mission>> list_MunpaMission;
    Ref<Text> Text_MissionCount, Text_RefreshCount;
    Ref<Image> Img_MissionResetBtn;
    Ref<Control_MissionInfo> missionInfoCon;

private:
    void Setting(int refreshes); // refreshes: how often the missions can still be replaced today
    void ListMissions();
};
