// The window of quests: the story, side quests, the requests of regions, and missions. For story and side quests it
// lists what the player has and could have, and shows the chosen one in full.
#pragma once

#include "ui/framework/UICon.h"

#include <span>

class Image;
class InfinitScroll;
class ItemIcon_New;
class ListItem_Request;
class MissionCon_Mission;
class RegionQuestCon;
class ScrollView;
class Text;
class _TextData_QuestInfo_New;
enum class QuestType_New : int32_t;
enum class enum_CostType : int32_t;

class UICon_Quest : public UICon {
public:
    enum MainTab { StoryTab, SideTab, RequestTab, MissionTab };
    enum ListType { QuestRows, RequestRows = 2, MissionRows }; // of the lists in its panels

    // --- Its tabs and its list (UICon_Quest.cpp)
    void Open() override;
    void Close() override;
    void ClickMainTab(int tab);
    void ClickSubTab(int tab);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickListItem(const Ref<SceneObject>& listItem) override; // a quest
    void ClickRequestItem(const Ref<ListItem_Request>& listItem);
    void UpdateUI();         // all of it
    void UpdateUI(int qidx); // what shows that quest
    void UpdateArchiveUI();  // the missions

    // --- The chosen quest (UICon_Quest_Details.cpp)
    void QuestExplainUpdate();
    void ClickFuntionButton(); // accepts it, leads to its goal or takes its reward
    void ClickCancleButton();  // gives it up

    // --- Red dots, and rewards that are taken together (UICon_Quest_Rewards.cpp)
    void UpdateBadge();
    bool CheckCanReceiveArchiveReward() const; // the missions show a red dot
    void Click_RewardAll(int type);            // ClaimAll
    void AllReceiveResult(std::span<const uint32_t> items, int type, const Dictionary<enum_CostType, uint32_t>& coins,
                          int64_t exp);

    // --- How far a quest has come, whether the player has it or not (UICon_Quest_States.cpp)
    enum State { CannotAccept, CanAccept, InProgress, RewardReady, Completed, Unknown };
    static int GetQuestState(int index);
    static int GetQuestState(int index,
                             bool& SubReturn);     // SubReturn: CannotAccept, but only as the player holds too many
    static int GetQuestState_LinkedNew(int index); // of the whole chain that it belongs to
    static bool CheckQuestOffer(int _type, int Needvalue, int index);

    Ref<MissionCon_Mission> _MissionCon_Mission;
    Ref<RegionQuestCon> _RequestCon;
    List<Ref<Text>> Text_MainTab, Text_SubTab; // the second lie in their buttons
    List<Ref<SceneObject>> _obj_selected_mainTap, _obj_Badge_mainTap;
    List<Ref<SceneObject>> SubTab, _obj_selected_subTap, _Listobj_Badge_SubTap;
    Ref<::InfinitScroll> InfinitScroll;
    Ref<SceneObject> MainCon, MainQuestCon; // around quests and requests; around quests
    Ref<SceneObject> EmptyPanel, Panel_QuestList, Panel_QuesInfo;
    Ref<Text> Text_QuestName, Text_RewardLater; // which quest of the chain brings the reward
    Ref<Text> Text_GoalExplain, Text_ContentExplain, Text_StartLimitExplain, Text_StartLimitExplain_Help;
    Ref<ScrollView> Scoll_Explain;
    Ref<SceneObject> _Obj_StartLimitExplain, Obj_RewardTitle;
    Ref<Text> Text_Coin, Text_Exp;
    Ref<Image> ImageCoin, Image_Exp;
    List<Ref<ItemIcon_New>> ItemIcon_RewardIcon; // each in an object that is shown with it
    Ref<Text> Text_FuntionButton;
    Ref<SceneObject> FuntionButton, _obj_Button_Badge, QuestCancle_Button;
    Ref<Image> _Image_Get_All_Reward;             // of requests; missions have their own
    List<Ref<SceneObject>> _ObjArr_Badge_MainTab; // of the missions' tabs: day, week, month, and four of achievements

    int maintab = StoryTab;
    QuestType_New questTypeTap{};
    List<int> list_QuestID; // as they are listed
    int Selected_QuestID = 0;
    List<int> List_CheckedQuestIndex; // shown with a dot since the window was opened

private:
    static int ShownState(int quest);
    void Choose(const Ref<SceneObject>& row);
    void MakeSubTabs(int count);
    void ToEmpty(bool isEmpty);
    void ShowConditions(int quest);
    void Get_Reward_Sprite(int QuestIndex);
    void Set_QuestFuntionButton(int QuestIndex);
};

const _TextData_QuestInfo_New& QuestRow(int index);
