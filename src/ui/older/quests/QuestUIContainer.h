// The older window of quests. It is opened for quests (the story, side quests, requests of the regions) or for missions
// (missions, achievements, those of the clan). Each tab has a list, divided by inner tabs: the first three are those of
// missions, the regions follow. The first two tell more about the chosen quest beside their list; below the requests
// there is a place for each of the two that are under way.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/quests/MissionClaims.h"

class Image;
class ItemIcon_New;
class ListItem_QuestType1;
class ListItem_QuestType2;
class ListItem_QuestType3;
class RectTransform;
class Text;
class _TextData_Mission;
class _TextData_QuestInfo_New;
class _TextData_Request;
struct QuestData;
struct RequestData;
enum class QuestType : int32_t;
enum class QuestUIType : int32_t;
enum class enum_RequestState : int32_t;
enum QuestMainTab { StoryTab, SideTab, RegionsTab, MissionsTab, AchievementsTab, ClanTab };

class QuestUIContainer : public Component, public MissionClaims {
public:
    void Open(::QuestType type);
    void Close();
    void CallUIAllOff();

    // --- Tabs
    void ClickMainTab(int tab); // a QuestType
    void ClickInnerTab(int tab);
    void MainTab(::QuestType type); // at its first inner tab; the story where it stands
    void InnerTab(int tab);

    // --- More about a quest (QuestUIContainer_Details.cpp)
    void SetUIType1Detail(const Ref<::ListItem_QuestType1>& listItem, int qidx); // without a row or a quest: nothing
    void Type1DetailNull();
    void Set_Image_Selected(const Ref<::ListItem_QuestType1>& listItem);

    // --- What the buttons do (QuestUIContainer_Requests.cpp)
    void ClickListItemBtnType1(int qidx);
    void ClickListItemBtnType2(int qidx);
    void ClickListItemBtnType3(int qidx);
    void ClickProgressAreaBtn(int num); // of a request that is under way: 1 or 2
    void ClickQuickMove();              // to the goal of the side quest that is read, for its price
    void QuestNpcTalk(int qid);         // tells it again
    void AllMissionReward();            // of all tabs, one after the other
    void ShowChanges();                 // after an answer of the server; what is read stays
    static void ShowNews();             // the same, if it is open
    static void ShowMissionsAnew();     // if the player looks at them

    // --- Answers of dialogs
    void QuestUnregist_ConfirmRecive(bool bConfirm);
    void MainQuestAccept_ConfirmRecive(bool bConfirm);

    Ref<Text> Text_Title;
    Ref<Image> Image_TitleIcon;
    Ref<SceneObject> TitleContainer; // has the bar with the money while the window is open
    Ref<SceneObject> MainTabContainer;
    List<Ref<SceneObject>> Button_MainTab, TabCheckmark; // by QuestMainTab
    List<Ref<Image>> Button_Type1_InnerTab;
    List<Ref<SceneObject>> Image_Active;
    List<Ref<Text>> Text_InnerTab;
    Ref<RectTransform> Image_TopLine;
    Ref<SceneObject> Button_Type1_AllGet, Image_Block; // the block covers all while rewards are taken

    // --- Story, side quests: a list with more beside it
    Ref<SceneObject> UIType1Container, RectTransform_QuestType1, Image_Selected;
    List<Ref<::ListItem_QuestType1>> ListItem_QuestType1;
    Ref<::ListItem_QuestType1> prefab_ListItem_QuestType1;
    List<Ref<SceneObject>> MakeItemSliderCon; // a line for each goal
    List<Ref<Text>> Text_GoalCnt;
    List<Ref<Image>> Image_GoalProgressBar;
    Ref<RectTransform> DetailContainer;
    Ref<SceneObject> UIType1VerticalLayoutGroup, Image_RewardCoinCon, Image_RewardExpCon;
    Ref<Text> Text_RewardCoin, Text_Exp, Text_Choose, Text_GoalTitle, Text_GoalExplain;
    List<Ref<SceneObject>> Image_IconBg;
    List<Ref<ItemIcon_New>> ItemIcon_Type1Reward;
    Ref<SceneObject> Button_QuickMove;

    // --- Requests, missions, achievements
    Ref<SceneObject> UIType2Container, RectTransform_QuestType2;
    List<Ref<::ListItem_QuestType2>> ListItem_QuestType2;
    Ref<::ListItem_QuestType2> prefab_ListItem_QuestType2;
    Ref<RectTransform> ScrollRect_UIType2;

    // --- Requests that are under way
    Ref<SceneObject> AreaUIContainer;
    Ref<Text> Text_AreaUpdate; // when there are new ones
    List<Ref<SceneObject>> ProgressAreaQuestCon;
    List<Ref<Text>> Text_QuestName, Text_QuestGoal, Text_BtnReward;
    List<Ref<Image>> Image_AreaProgressBar, Button_Type1_Reward;

    // --- Those of the clan
    Ref<SceneObject> UIType3Container, RectTransform_QuestType3;
    List<Ref<::ListItem_QuestType3>> ListItem_QuestType3;
    Ref<::ListItem_QuestType3> prefab_ListItem_QuestType3;

    ::QuestUIType QuestUIType{};
    ::QuestType QuestType{}; // the tab that is shown
    int CurInnerTab = 0;
    int DisplayedQidx = 0; // an earlier quest that the player reads; 0: the pane follows the story
    int ReciveQidx = 0;    // which a request or a dialog is about

    QuestUIContainer() : Component(Steps::None) {}

private:
    using Quest = _TextData_QuestInfo_New;

    // --- The lists (QuestUIContainer_Lists.cpp)
    void ListItemInit();
    void ListItemSort();
    void SetMainListItem(int tab);
    void SetSubListItem(int tab);
    void SetAreaListItem(int tab);
    void SetMissionListItem(int tab);
    void SetMunpaListItem();
    template <typename Row>
    Row& NextRow(List<Ref<Row>>& rows, const Ref<Row>& prefab, const Ref<SceneObject>& parent);
    void AddType1(const Quest& quest);
    void ChooseStory(); // its present quest, if the list has that
    void AddMission(const _TextData_Mission& mission, const QuestData& record);
    void AddRequest(const _TextData_Request& request, const RequestData& record);
    void SetStateOfStory(::ListItem_QuestType1& row, const Quest& quest);
    void SetStateOfSide(::ListItem_QuestType1& row, const Quest& quest);

    // --- Claims
    Component& Window() override { return *this; }
    Ref<SceneObject> Cover() const override { return Image_Block; }
    bool HasClaim() const override { return IsAnyClaimable(); }
    bool ShowsSum() const override { return false; }
    std::string NameOf(const std::string& mission) const override { return "◈ " + mission; }
    void Drop(int) override {} // the lists follow the records
    void Renew() override { ShowChanges(); }
    void RenewButton() override;

    // --- Requests (QuestUIContainer_Regions.cpp)
    static List<int> GetPlaces(); // those that are under way and have a place, the ones with a reward first
    static enum_RequestState StateOf(int request); // End for one that the player doesn't have
    void SetProgressAreaQuest();
    void ClickRequest(int request);

    void ShowTab(::QuestType type); // all but its list
    void ShowFrameOfTab();
    int FirstInnerTab() const;
    void ShowInnerTabs();
    void NameInnerTabs(const List<std::string>& names); // the keys of their texts; the others hide
    void ShowStoryRegions();
    void ShowRegions(); // of requests
    void ShowGoals(const Quest& quest);
    void ShowPay(const Quest& quest);
    void GoOnWithStory(const Quest& quest);
    void GoOnWithSideQuest(const Quest& quest);
    void Ask(int request, int quest);
    void AskToGiveUp(const Quest& quest);

    int Arr = 0;       // rows in use
    int moveQuest = 0; // the side quest that ClickQuickMove leads to
};
