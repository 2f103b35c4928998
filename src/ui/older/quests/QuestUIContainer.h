// The older window of quests. It opens either for quests (the story, side quests, requests of the regions) or for
// missions (missions, achievements, those of the clan). Each main tab is for one QuestType. Its list is divided by
// inner tabs, the buttons at the left. The tabs of the story and of side quests tell more about the chosen quest beside
// the list. The tab of requests has two places below the list for those that the player has taken.
//
// Rows of Type1 are quests of the story and side quests, those of Type2 requests, missions and achievements, and those
// of Type3 the missions of the clan.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/quests/MissionClaims.h"

#include <span>

class Image;
class ItemIcon_New;
class ListItem_QuestType1;
class ListItem_QuestType2;
class ListItem_QuestType3;
class Text;
class _TextData_Mission;
class _TextData_QuestInfo_New;
class _TextData_Request;
struct QuestData;
struct RequestData;
enum class QuestType : int32_t;
enum class enum_RequestState : int32_t;

// Whether the window shows quests or missions.
enum class QuestUIType : int32_t { Quest = 0, Mission = 1 };

class QuestUIContainer : public Component, public MissionClaims {
public:
    void Open(::QuestType type);
    void Close();
    void CallUIAllOff(); // called when all older windows close

    // --- Tabs
    void ClickMainTab(int tab);     // tab: a QuestType
    void ClickInnerTab(int tab);    // tab: as OlderQuests::TabOf numbers them
    void MainTab(::QuestType type); // opens the first inner tab; for the story, the region that the player has reached
    void InnerTab(int tab);         // lists what belongs there
    Ref<SceneObject> ButtonOf(::QuestType type) const; // the main tab's button

    // --- More about a quest (QuestUIContainer_Details.cpp)
    void Read(int quest); // chooses a quest of the list
    // These two also move the frame that lies around the row of the chosen quest.
    void SetUIType1Detail(const Ref<::ListItem_QuestType1>& listItem);   // tells more about the row's quest
    void Type1DetailNull();                                              // no quest is chosen
    void Set_Image_Selected(const Ref<::ListItem_QuestType1>& listItem); // only moves the frame; null hides it

    // --- What the buttons of the rows do (QuestUIContainer_Buttons.cpp)
    void ClickListItemBtnType1(int qidx); // a quest: accepts it, leads to its goal, takes its reward or gives it up
    void ClickListItemBtnType2(int qidx); // a request: accepts it; a request or mission: takes the reward
    void ClickListItemBtnType3(int qidx); // a mission of the clan: takes the reward
    // num: 1 or 2, the place below the list. Takes the reward, or asks whether to give the request up.
    void ClickProgressAreaBtn(int num);
    void ClickQuickMove();      // leads to the goal of the side quest that is shown, for a price
    void QuestNpcTalk(int qid); // shows the quest's conversations once more
    void AllMissionReward();    // takes the rewards of all tabs, one after the other
    // draws the tab anew after an answer of the server; the quest that the player reads stays chosen
    void ShowChanges();
    static void ShowNews(); // calls ShowChanges if the window is open

    // --- Answers of dialogs
    void QuestUnregist_ConfirmRecive(bool bConfirm);   // gives the side quest ReciveQidx up
    void MainQuestAccept_ConfirmRecive(bool bConfirm); // begins the story's quest ReciveQidx

    Ref<Text> Text_Title;
    Ref<Image> Image_TitleIcon;
    Ref<SceneObject> TitleContainer; // holds the bar with the player's money while this window is open
    Ref<SceneObject> MainTabContainer;
    List<Ref<SceneObject>> Button_MainTab, TabCheckmark; // from left to right
    List<Ref<Image>> Button_Type1_InnerTab;
    List<Ref<SceneObject>> Image_Active;
    List<Ref<Text>> Text_InnerTab;
    Ref<SceneObject> Button_Type1_AllGet, Image_Block; // Image_Block covers the window while rewards are taken

    // --- The story and side quests: a list, and more about the chosen quest beside it
    Ref<SceneObject> UIType1Container, RectTransform_QuestType1, Image_Selected;
    List<Ref<::ListItem_QuestType1>> ListItem_QuestType1;
    Ref<::ListItem_QuestType1> prefab_ListItem_QuestType1;
    List<Ref<SceneObject>> MakeItemSliderCon; // one line for each goal
    List<Ref<Text>> Text_GoalCnt;
    List<Ref<Image>> Image_GoalProgressBar;
    Ref<SceneObject> UIType1VerticalLayoutGroup, Image_RewardCoinCon, Image_RewardExpCon;
    Ref<Text> Text_RewardCoin, Text_Exp, Text_Choose, Text_GoalTitle, Text_GoalExplain;
    List<Ref<SceneObject>> Image_IconBg;
    List<Ref<ItemIcon_New>> ItemIcon_Type1Reward;
    Ref<SceneObject> Button_QuickMove;

    // --- Requests, missions, achievements
    Ref<SceneObject> UIType2Container, RectTransform_QuestType2;
    List<Ref<::ListItem_QuestType2>> ListItem_QuestType2;
    Ref<::ListItem_QuestType2> prefab_ListItem_QuestType2;

    // --- The two places for requests that the player has taken
    Ref<SceneObject> AreaUIContainer;
    Ref<Text> Text_AreaUpdate; // tells when there are new requests
    List<Ref<SceneObject>> ProgressAreaQuestCon;
    List<Ref<Text>> Text_QuestName, Text_QuestGoal, Text_BtnReward;
    List<Ref<Image>> Image_AreaProgressBar, Button_Type1_Reward;

    // --- Missions of the clan
    Ref<SceneObject> UIType3Container, RectTransform_QuestType3;
    Ref<SceneObject> InnerTabs; // the list at the left, which the clan's quests don't need
    List<Ref<::ListItem_QuestType3>> ListItem_QuestType3;
    Ref<::ListItem_QuestType3> prefab_ListItem_QuestType3;

    ::QuestUIType QuestUIType{};
    ::QuestType QuestType{}; // the tab that is shown
    int CurInnerTab = 0;
    // the quest that the player has chosen to read; 0: none, or the story's present quest, which changes as it goes on
    int DisplayedQidx = 0;
    int ReciveQidx = 0; // the quest that the open question is about

    QuestUIContainer() : Component(Steps::None) {}

private:
    using Quest = _TextData_QuestInfo_New;

    // A main tab.
    struct TabRules {
        ::QuestType Type;
        const char* Title;                                         // that of the window, as the key of its text
        Ref<SceneObject> QuestUIContainer::*Panel;                 // where its list is
        void (*ShowInnerTabs)(QuestUIContainer& window) = nullptr; // null: it has none
        void (*FillList)(QuestUIContainer& window);                // with what belongs to CurInnerTab
        bool (*IsOffered)() = nullptr;                             // null: always
        void (*AskServer)() = nullptr;                             // when the player comes to it
        bool TakesAll = false;                                     // a button takes the rewards of all its missions
    };
    static std::span<const TabRules> AllTabs(); // from left to right
    const TabRules& ShownTab() const;

    // --- The lists (QuestUIContainer_Lists.cpp)
    void ListItemInit();
    void SetMainListItem(int tab);
    void SetSubListItem(int tab);
    void SetAreaListItem(int tab);
    void SetMissionListItem(int tab);
    void SetMunpaListItem();
    template <typename Row>
    Row& NextRow(List<Ref<Row>>& rows, const Ref<Row>& prefab, const Ref<SceneObject>& parent);
    void AddType1(const Quest& quest);
    void AddMission(const _TextData_Mission& mission, const QuestData& record);
    void AddRequest(const _TextData_Request& request, const RequestData& record);
    void SetStateOfStory(::ListItem_QuestType1& row, const Quest& quest);
    void SetStateOfSide(::ListItem_QuestType1& row, const Quest& quest);

    // --- Taking the rewards of missions
    Component& Window() override { return *this; }
    Ref<SceneObject> Cover() const override { return Image_Block; }
    void ShowPaid(int mission) override;
    std::string NameOf(const std::string& mission) const override { return "◈ " + mission; }
    void Drop(int) override {} // nothing to do: the lists are drawn from the records
    void Renew() override { ShowChanges(); }
    void RenewButton() override;
    void AllTaken() override; // goes back to the missions
    // Rewards that come while one is shown follow after it.
    void NextMissionReward();              // shows the first one of the list
    void AllMissionReward_ConfirmRecive(); // the player has seen it
    List<int> iQuestRewardID;              // their missions; the reward of the first one is on the screen

    // --- Requests (QuestUIContainer_Requests.cpp)
    static List<int> GetPlaces(); // the requests that have a place below the list; those with a reward come first
    static enum_RequestState StateOf(int request); // End when the player doesn't have the request
    // whether the player can take the request or its reward in the list
    static bool HasButtonInList(int request);
    void SetProgressAreaQuest();
    void ClickRequest(int request);

    void ShowTab(::QuestType type); // shows everything but the tab's list
    void ShowFrameOfTab();
    int FirstInnerTab() const;
    void NameInnerTabs(std::span<const char* const> names); // keys of texts; tabs without a name are hidden
    void ShowStoryRegions();
    void ShowRegions(); // the regions that have requests
    void ShowGoals(const Quest& quest);
    void ShowPay(const Quest& quest);
    void GoOnWithStory(const Quest& quest);
    void GoOnWithSideQuest(const Quest& quest);
    void Ask(int request, int quest); // request: a QUEST_MSG_TYPE
    void AskToGiveUp(const Quest& quest);

    int usedRows = 0;  // the rows of the present list; the rest of its kind is hidden
    int moveQuest = 0; // the side quest to whose goal ClickQuickMove leads; 0: none
};
