// The window of quests: the story, side quests, requests of the regions, and missions. For the story and side quests it
// lists those that the player has, can accept or has finished, with the details of the chosen one.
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
enum class QuestStage;
enum class QuestType_New : int32_t;
enum class enum_CostType : int32_t;

class UICon_Quest : public UICon {
public:
    enum MainTab { StoryTab, SideTab, RequestTab, MissionTab };
    // the numbers that the layouts of its pages give to their lists (Type)
    enum ListType { QuestRows, RequestRows = 2, MissionRows };

    // --- Its tabs and its list (UICon_Quest.cpp)
    void Open() override;
    void Close() override;
    void ClickMainTab(int tab);
    void ClickSubTab(int tab);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickListItem(const Ref<SceneObject>& listItem) override; // chooses a quest
    void ClickRequestItem(const Ref<ListItem_Request>& listItem);
    void UpdateUI();         // draws everything anew
    void UpdateUI(int qidx); // draws anew what shows this quest
    void UpdateArchiveUI();  // draws the missions anew

    // --- The chosen quest (UICon_Quest_Details.cpp)
    void QuestExplainUpdate();
    void ClickFuntionButton(); // accepts the quest, leads to its goal or takes its reward
    void ClickCancleButton();  // gives the quest up

    // --- Red dots, and taking all rewards at once (UICon_Quest_Rewards.cpp)
    void UpdateBadge();
    static void
    MissionTest(int i32MissionTest); // for developers: this mission shows a dot from now on, whatever its progress
    bool CheckCanReceiveArchiveReward() const; // whether a mission has a reward to take
    void Click_RewardAll(int type);            // asks for all rewards at once; type: a value of ClaimAll
    // The server has paid them. items: each a PackedReward; after the last one come zeros.
    void AllReceiveResult(std::span<const uint32_t> items, int type, const Dictionary<enum_CostType, uint32_t>& coins,
                          int64_t exp);

    // --- The state of a quest, also of one that the player doesn't have (UICon_Quest_States.cpp)
    static QuestStage GetQuestState(int index);
    static QuestStage GetQuestState_LinkedNew(int index); // of the whole chain that the quest belongs to
    // Whether the player meets one of the conditions for accepting this quest. _type: a QuestOfferConditionType;
    // Needvalue: what it asks for, such as the level.
    static bool CheckQuestOffer(int _type, int Needvalue, int index);

    Ref<MissionCon_Mission> _MissionCon_Mission;
    Ref<RegionQuestCon> _RequestCon;
    List<Ref<Text>> Text_MainTab, Text_SubTab; // Text_SubTab: the labels of the buttons in SubTab
    List<Ref<SceneObject>> _obj_selected_mainTap, _obj_Badge_mainTap;
    List<Ref<SceneObject>> SubTab, _obj_selected_subTap, _Listobj_Badge_SubTap;
    Ref<::InfinitScroll> InfinitScroll;
    Ref<SceneObject> MainCon, MainQuestCon; // MainCon holds the quests and the requests, MainQuestCon only the quests
    Ref<SceneObject> EmptyPanel, Panel_QuestList, Panel_QuesInfo;
    Ref<Text> Text_QuestName, Text_RewardLater; // Text_RewardLater: tells which quest of the chain brings the reward
    Ref<Text> Text_GoalExplain, Text_ContentExplain, Text_StartLimitExplain, Text_StartLimitExplain_Help;
    Ref<ScrollView> Scoll_Explain;
    Ref<SceneObject> _Obj_StartLimitExplain, Obj_RewardTitle;
    Ref<Text> Text_Coin, Text_Exp;
    Ref<Image> ImageCoin, Image_Exp;
    List<Ref<ItemIcon_New>> ItemIcon_RewardIcon; // each lies in a box, which is shown and hidden with it
    Ref<Text> Text_FuntionButton;
    Ref<SceneObject> FuntionButton, _obj_Button_Badge, QuestCancle_Button;
    Ref<Image> _Image_Get_All_Reward; // takes the rewards of all requests; missions have a button of their own
    // dots on the tabs of _MissionCon_Mission, by MissionCon_Mission_enum_MainTab
    List<Ref<SceneObject>> _ObjArr_Badge_MainTab;

    int maintab = StoryTab, subtab = 0;
    QuestType_New questTypeTap{};
    List<int> list_QuestID; // in the order of the list
    int Selected_QuestID = 0;
    static inline List<int> Dic_MissionList; // missions that developers have given to MissionTest
    List<int> List_CheckedQuestIndex;        // quests whose dot the player has seen since he opened the window

private:
    static QuestStage ShownState(int quest);
    void Choose(int quest); // marks it in the list and shows its details
    void MakeSubTabs(int count);
    void ToEmpty(bool isEmpty);
    void ShowConditions(int quest);
    void Get_Reward_Sprite(int QuestIndex);
    void Set_QuestFuntionButton(int QuestIndex);
};

const _TextData_QuestInfo_New& QuestRow(int index); // throws if the table lacks the quest
