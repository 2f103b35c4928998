#include "ui/older/quests/QuestUIContainer.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Clans.h"
#include "game/records/Quests.h"
#include "game/texts/Words.h"
#include "protocol/enums/Quests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UICon.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/quests/OlderQuestRows.h"
#include "ui/older/quests/OlderQuests.h"
#include "ui/quests/RequestBoard.h"
#include "ui/quests/UICon_Quest.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(QuestUIContainer, Component,
          FIELDS(Text_Title, Image_TitleIcon, TitleContainer, MainTabContainer, Button_MainTab, TabCheckmark,
                 Button_Type1_InnerTab, Image_Active, Text_InnerTab, Button_Type1_AllGet, Image_Block, UIType1Container,
                 RectTransform_QuestType1, Image_Selected, prefab_ListItem_QuestType1, MakeItemSliderCon, Text_GoalCnt,
                 Image_GoalProgressBar, UIType1VerticalLayoutGroup, Image_RewardCoinCon, Image_RewardExpCon,
                 Text_RewardCoin, Text_Exp, Text_Choose, Text_GoalTitle, Text_GoalExplain, Image_IconBg,
                 ItemIcon_Type1Reward, Button_QuickMove, UIType2Container, RectTransform_QuestType2,
                 prefab_ListItem_QuestType2, AreaUIContainer, Text_AreaUpdate, ProgressAreaQuestCon, Text_QuestName,
                 Text_QuestGoal, Text_BtnReward, Image_AreaProgressBar, Button_Type1_Reward, UIType3Container,
                 RectTransform_QuestType3, InnerTabs, prefab_ListItem_QuestType3),
          ACTIONS(Open, Close, CallUIAllOff, ClickMainTab, ClickInnerTab, AllMissionReward, ClickProgressAreaBtn,
                  ClickQuickMove))

// The main tabs, from left to right.
static constexpr QuestType mainTabs[] = {QuestType::Main,    QuestType::Sub,     QuestType::Area,
                                         QuestType::Mission, QuestType::Achieve, QuestType::Munpa};

Ref<SceneObject> QuestUIContainer::ButtonOf(::QuestType type) const {
    return Button_MainTab[std::ranges::find(mainTabs, type) - std::begin(mainTabs)];
}
// Side quests and requests wait behind the pass that leads off the island, and only clans have missions of their own.
static bool IsOffered(QuestType type) {
    switch (type) {
    case QuestType::Sub:
    case QuestType::Area: return IsPastTheIsland();
    case QuestType::Munpa: return OwnClanUnique() != 0;
    default: return true;
    }
}

// --- Opening

void QuestUIContainer::Open(::QuestType type) {
    const bool areMissions = OlderQuests::IsMission(type);
    QuestUIType = areMissions ? ::QuestUIType::Mission : ::QuestUIType::Quest;
    LendTopBar(TitleContainer);
    if (Image_TitleIcon) Image_TitleIcon->SetSpriteName(areMissions ? "Icon_Mission" : "Icon_Quest");
    for (const ::QuestType tab : mainTabs)
        ButtonOf(tab)->SetActive(OlderQuests::IsMission(tab) == areMissions && IsOffered(tab));
    MainTab(type);
}
void QuestUIContainer::Close() {
    LendTopBar(nullptr);
    UICon::GoOutOfView(Object());
}
void QuestUIContainer::CallUIAllOff() {
    UICon::GoOutOfView(Object());
}

// --- Tabs

void QuestUIContainer::ClickMainTab(int tab) {
    MainTab(static_cast<::QuestType>(tab));
}
void QuestUIContainer::ClickInnerTab(int tab) {
    InnerTab(tab);
}

void QuestUIContainer::ShowFrameOfTab() {
    using enum ::QuestType;
    for (int i = 0; i < TabCheckmark.Count(); ++i) ShowPart(TabCheckmark[i], mainTabs[i] == QuestType);
    const bool hasDetails = QuestType == Main || QuestType == Sub, isOfRegions = QuestType == Area;
    ShowPart(UIType1Container, hasDetails);
    ShowPart(UIType2Container, !hasDetails && QuestType != Munpa);
    ShowPart(UIType3Container, QuestType == Munpa);
    ShowPart(InnerTabs, QuestType != Munpa);
    ShowPart(AreaUIContainer, isOfRegions);
    ShowPart(Text_AreaUpdate, isOfRegions);
}

void QuestUIContainer::MainTab(::QuestType type) {
    ShowTab(type);
    if (type == QuestType::Area) RequestBoard::Request_To_Server_AllRequestData(false);
    if (type == QuestType::Munpa) Game().networkMain->BangPa_MissionList_Request();
    InnerTab(FirstInnerTab());
    if (type == QuestType::Main) Read(Game().mainQuest->iQuestIndex);
}
static std::string TitleOf(QuestType type) {
    if (type == QuestType::Achieve) return Words("QuestUIContainer.MainTab.1.1");
    return Words(OlderQuests::IsMission(type) ? "UI.QUESTINFO.TYPE.MISSION" : "SYSTEM.BASE.QUEST");
}
void QuestUIContainer::ShowTab(::QuestType type) {
    QuestType = type;
    Text_Title->SetText(TitleOf(type));
    RenewButton();
    Type1DetailNull();
    ShowFrameOfTab();
    if (const auto& badges = Game().PlayUIManager_->BadgeManager_) badges->CheckQuest(QuestType);
    ShowInnerTabs();
}
int QuestUIContainer::FirstInnerTab() const {
    if (QuestType == QuestType::Main)
        if (const Quest* present = OlderQuests::Find(Game().mainQuest->iQuestIndex))
            return OlderQuests::TabOf(*present);
    return OlderQuests::IsMission(QuestType) ? 0 : OlderQuests::FirstRegion;
}

void QuestUIContainer::RenewButton() {
    const bool isLit = (QuestType == QuestType::Mission || QuestType == QuestType::Achieve) && IsAnyClaimable();
    ShowPart(Button_Type1_AllGet, isLit);
}

// Missions are divided into daily, weekly and monthly ones, achievements by their subject.
void QuestUIContainer::ShowInnerTabs() {
    using enum ::QuestType;
    switch (QuestType) {
    case Main:
    case Sub: return ShowStoryRegions();
    case Area: return ShowRegions();
    case Mission: return NameInnerTabs({"UI.Achievement.Daily", "UI.Achievement.Week", "UI.Achievement.Monthly"});
    case Munpa: return NameInnerTabs({});
    default:
        return NameInnerTabs(
            {"UI.Achievement.Growth", "UI.Achievement.Battle", "UI.Achievement.Exploring", "UI.Achievement.Clan"});
    }
}
void QuestUIContainer::NameInnerTabs(const List<std::string>& names) {
    for (int i = 0; i < Button_Type1_InnerTab.Count(); ++i) {
        ShowPart(Button_Type1_InnerTab[i], names.Has(i));
        if (names.Has(i)) Text_InnerTab[i]->SetText(GameMain::GetTranslationFile(names[i]));
    }
}
// Two regions of the story are open from the start, and one region of side quests. The others open together with their
// maps.
void QuestUIContainer::ShowStoryRegions() {
    const PlayUIManager& root = *Game().PlayUIManager_;
    const bool isStory = QuestType == QuestType::Main;
    std::vector<bool> isOpen(isStory ? 2 : 1, true); // for each region, in their order
    for (const bool hasCome :
         {root.bJinAgSanMapOpen, root.bKoreaStraitMapOpen, root.bIzuharaMapOpen, root.hukuokaMapOpen})
        isOpen.push_back(hasCome);
    const auto* regions =
        TextDataHolder::GetTextData_QuestInfo().TapInfo.Find(isStory ? UICon_Quest::StoryTab : UICon_Quest::SideTab);
    for (int i = 0; i < Button_Type1_InnerTab.Count(); ++i) {
        const int region = i - OlderQuests::FirstRegion;
        const bool hasTab = region >= 0 && region < static_cast<int>(isOpen.size());
        ShowPart(Button_Type1_InnerTab[i], hasTab && isOpen[static_cast<size_t>(region)]);
        Text_InnerTab[i]->SetText(regions && regions->Has(region) ? (*regions)[region] : "");
    }
}

void QuestUIContainer::InnerTab(int tab) {
    using enum ::QuestType;
    CurInnerTab = tab;
    DisplayedQidx = 0;
    for (int i = 0; i < Image_Active.Count(); ++i) ShowPart(Image_Active[i], i == tab);
    ListItemInit();
    switch (QuestType) {
    case Main: SetMainListItem(tab); break;
    case Sub: SetSubListItem(tab); break;
    case Area: SetAreaListItem(tab); break;
    case Munpa: SetMunpaListItem(); break;
    default: SetMissionListItem(tab); break;
    }
    if (usedRows > 0) return;
    Type1DetailNull(); // the list is empty, so there is nothing to choose
    ShowPart(Text_Choose, false);
}
