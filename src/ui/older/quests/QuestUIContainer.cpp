/*
 * Runs the frame of the older quest window: which main tabs it offers, which panel and inner tabs
 * go with each, and when a list is filled. A table with one row for each main tab holds what
 * differs between them, and the methods look the shown row up by the member QuestType. Opening the
 * window or a click on a main tab leads through MainTab to ShowTab, which draws the frame, and
 * then to InnerTab, which empties the list and lets the row's FillList fill it. QuestType must be
 * set before ShownTab is asked, and CurInnerTab before FillList runs.
 */
#include "ui/older/quests/QuestUIContainer.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/ClanRecords.h"
#include "game/records/QuestRecords.h"
#include "game/texts/Words.h"
#include "protocol/enums/Quests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_Mission.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UICon.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderStory.h"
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

std::span<const QuestUIContainer::TabRules> QuestUIContainer::AllTabs() {
    using enum ::QuestType;
    using Window = QuestUIContainer;
    // The order must be that of the buttons from left to right, as ButtonOf and ShowFrameOfTab use
    // a row's place in the table as the index into Button_MainTab and TabCheckmark. Mission is the
    // fourth row, so its button is Button_MainTab[3], whatever number the enum gives it.
    static const TabRules tabs[] = {
        {.Type = Main,
         .Title = "SYSTEM.BASE.QUEST",
         .Panel = &Window::UIType1Container,
         .ShowInnerTabs = [](Window& window) { window.ShowStoryRegions(); },
         .FillList = [](Window& window) { window.SetMainListItem(window.CurInnerTab); }},
        {.Type = Sub,
         .Title = "SYSTEM.BASE.QUEST",
         .Panel = &Window::UIType1Container,
         .ShowInnerTabs = [](Window& window) { window.ShowStoryRegions(); },
         .FillList = [](Window& window) { window.SetSubListItem(window.CurInnerTab); },
         .IsOffered = [] { return IsPastTheIsland(); }},
        {.Type = Area,
         .Title = "SYSTEM.BASE.QUEST",
         .Panel = &Window::UIType2Container,
         .ShowInnerTabs = [](Window& window) { window.ShowRegions(); },
         .FillList = [](Window& window) { window.SetAreaListItem(window.CurInnerTab); },
         .IsOffered = [] { return IsPastTheIsland(); },
         .AskServer = [] { RequestBoard::Request_To_Server_AllRequestData(false); }},
        {.Type = Mission,
         .Title = "UI.QUESTINFO.TYPE.MISSION",
         .Panel = &Window::UIType2Container,
         .ShowInnerTabs = [](Window& window) { window.NameInnerTabs(TextData_Mission::PeriodNames); },
         .FillList = [](Window& window) { window.SetMissionListItem(window.CurInnerTab); },
         .TakesAll = true},
        {.Type = Achieve,
         .Title = "QuestUIContainer.MainTab.1.1",
         .Panel = &Window::UIType2Container,
         .ShowInnerTabs = [](Window& window) { window.NameInnerTabs(TextData_Mission::GroupNames); },
         .FillList = [](Window& window) { window.SetMissionListItem(window.CurInnerTab); },
         .TakesAll = true},
        {.Type = Munpa,
         .Title = "UI.QUESTINFO.TYPE.MISSION",
         .Panel = &Window::UIType3Container,
         .FillList = [](Window& window) { window.SetMunpaListItem(); },
         .IsOffered = [] { return OwnClanUnique() != 0; },
         .AskServer = [] { Game().networkMain->BangPa_MissionList_Request(); }},
    };
    return tabs;
}
const QuestUIContainer::TabRules& QuestUIContainer::ShownTab() const {
    // The row found is used at once, so QuestType has to be a type of the table. The result refers
    // into the static table and isn't a copy, which ShowFrameOfTab needs to work out the row's
    // place.
    return *std::ranges::find(AllTabs(), QuestType, &TabRules::Type);
}
Ref<SceneObject> QuestUIContainer::ButtonOf(::QuestType type) const {
    return Button_MainTab[std::ranges::find(AllTabs(), type, &TabRules::Type) - AllTabs().begin()];
}

// --- Opening

void QuestUIContainer::Open(::QuestType type) {
    const bool areMissions = OlderQuests::IsMission(type);
    QuestUIType = areMissions ? ::QuestUIType::Mission : ::QuestUIType::Quest;
    LendTopBar(TitleContainer);
    if (Image_TitleIcon) Image_TitleIcon->SetSpriteName(areMissions ? "Icon_Mission" : "Icon_Quest");
    // Quests and missions share this window but not their tabs: a button is shown when its tab is
    // of the same kind as the asked one and its IsOffered, if it has one, agrees. ShowTab doesn't
    // ask IsOffered again.
    for (const TabRules& tab : AllTabs())
        ButtonOf(tab.Type)->SetActive(OlderQuests::IsMission(tab.Type) == areMissions &&
                                      (!tab.IsOffered || tab.IsOffered()));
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
    const TabRules& shown = ShownTab();
    PaintTabs(TabCheckmark, static_cast<int>(&shown - AllTabs().data()));
    for (const auto panel : {&QuestUIContainer::UIType1Container, &QuestUIContainer::UIType2Container,
                             &QuestUIContainer::UIType3Container})
        ShowPart(this->*panel, panel == shown.Panel);
    ShowPart(InnerTabs, shown.ShowInnerTabs != nullptr);
    // In front of :: the name QuestType is looked up as a type, so the enum is found here although
    // the member of the same name hides it elsewhere in the class.
    const bool isOfRegions = QuestType == QuestType::Area;
    ShowPart(AreaUIContainer, isOfRegions);
    ShowPart(Text_AreaUpdate, isOfRegions);
}

void QuestUIContainer::MainTab(::QuestType type) {
    ShowTab(type);
    // The server is asked here and not in ShowTab, because ShowChanges draws through ShowTab too:
    // there, an answer that leads to ShowChanges would send the next request. Until the answer
    // comes, the list shows the records that are already there.
    if (ShownTab().AskServer) ShownTab().AskServer();
    InnerTab(FirstInnerTab());
    // Read looks through the rows, so it has to follow InnerTab. Without a row for the present
    // quest nothing is chosen.
    if (type == QuestType::Main) Read(Game().mainQuest->iQuestIndex);
}
void QuestUIContainer::ShowTab(::QuestType type) {
    QuestType = type;
    Text_Title->SetText(Words(ShownTab().Title));
    RenewButton();
    Type1DetailNull();
    ShowFrameOfTab();
    if (const auto& badges = Game().PlayUIManager_->BadgeManager_) badges->CheckQuest(QuestType);
    if (ShownTab().ShowInnerTabs) ShownTab().ShowInnerTabs(*this);
}
int QuestUIContainer::FirstInnerTab() const {
    // When the table doesn't have the present quest, the story begins at FirstRegion, like the
    // side quests and requests. Missions count their inner tabs from 0.
    if (QuestType == QuestType::Main)
        if (const Quest* present = OlderQuests::Find(Game().mainQuest->iQuestIndex))
            return OlderQuests::TabOf(*present);
    return OlderQuests::IsMission(QuestType) ? 0 : OlderQuests::FirstRegion;
}

void QuestUIContainer::RenewButton() {
    ShowPart(Button_Type1_AllGet, ShownTab().TakesAll && IsAnyClaimable());
}

void QuestUIContainer::NameInnerTabs(std::span<const char* const> names) {
    // The loop runs over the buttons, not the names: with three names and five buttons, 0 to 2 are
    // named and 3 and 4 are hidden.
    for (int i = 0; i < Button_Type1_InnerTab.Count(); ++i) {
        const bool hasName = i < std::ssize(names);
        ShowPart(Button_Type1_InnerTab[i], hasName);
        if (hasName) Text_InnerTab[i]->SetText(Words(names[static_cast<size_t>(i)]));
    }
}
// Two regions of the story are open from the start, and one region of side quests. The others open together with their
// maps.
void QuestUIContainer::ShowStoryRegions() {
    const PlayUIManager& root = *Game().PlayUIManager_;
    const bool isStory = QuestType == QuestType::Main;
    // Begins with the regions that need no map and then gets one entry for each of the four maps:
    // six regions for the story, five for side quests. So bJinAgSanMapOpen decides about region 2
    // of the story but region 1 of the side quests.
    std::vector<bool> isOpen(isStory ? 2 : 1, true); // for each region, in their order
    for (const bool hasCome :
         {root.bJinAgSanMapOpen, root.bKoreaStraitMapOpen, root.bIzuharaMapOpen, root.hukuokaMapOpen})
        isOpen.push_back(hasCome);
    const auto* regions =
        TextDataHolder::GetTextData_QuestInfo().TapInfo.Find(isStory ? UICon_Quest::StoryTab : UICon_Quest::SideTab);
    for (int i = 0; i < Button_Type1_InnerTab.Count(); ++i) {
        // Buttons below FirstRegion get a negative region and are hidden. hasTab is tested before
        // isOpen is read, which keeps the index within the vector.
        const int region = i - OlderQuests::FirstRegion;
        const bool hasTab = region >= 0 && region < static_cast<int>(isOpen.size());
        ShowPart(Button_Type1_InnerTab[i], hasTab && isOpen[static_cast<size_t>(region)]);
        Text_InnerTab[i]->SetText(regions && regions->Has(region) ? (*regions)[region] : "");
    }
}

void QuestUIContainer::InnerTab(int tab) {
    CurInnerTab = tab;
    // The choice goes together with the list; ShowChanges therefore keeps the number before it
    // comes here.
    DisplayedQidx = 0;
    PaintTabs(Image_Active, tab);
    ListItemInit();
    ShownTab().FillList(*this);
    if (usedRows > 0) return;
    Type1DetailNull(); // the list is empty, so there is nothing to choose
    // Has to follow Type1DetailNull, which turns this hint on.
    ShowPart(Text_Choose, false);
}
