// The window of dungeons: which are open, for whom, and what entering one asks for.
#include "ui/items/ItemsFixture.h"

#include "engine/DateTime.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "protocol/Dungeons.h"
#include "protocol/Items.h"
#include "protocol/Limits.h"
#include "protocol/enums/DungeonActions.h"
#include "tables/dungeons/TextData_BossRaidInfo.h"
#include "tables/dungeons/TextData_PartyDungeon.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "tables/dungeons/TowerTables.h"
#include "ui/clans/MunpaDungeonCon.h"
#include "ui/dungeons/Control_BossDungeonInfo.h"
#include "ui/dungeons/Control_CastleDungeonInfo.h"
#include "ui/dungeons/Control_DPSDungeonInfo.h"
#include "ui/dungeons/Control_DropItem.h"
#include "ui/dungeons/Control_Dungeon_Daily.h"
#include "ui/dungeons/Control_Dungeon_InfinityTower.h"
#include "ui/dungeons/Control_Dungeon_Party.h"
#include "ui/dungeons/Control_WaveDungeonInfo.h"
#include "ui/dungeons/DungeonCard.h"
#include "ui/dungeons/DungeonPanels.h"
#include "ui/dungeons/ListItem_DropItemAccordion.h"
#include "ui/dungeons/UICon_Dungeon.h"
#include "ui/dungeons/WorldHuntingDungeonCon.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/InfinitScroll_Horizontal.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/dungeons/DungeonUIContainer.h"

namespace {
using Kind = enum_UICon;
using Tab = enum_DungeonMainTab;

// The dungeons that the project ships. 1 has three floors and two hard ones, 2 opens from 10 to 22 and asks level 5,
// 3 opens at weekends.
class DungeonWindowsTest : public ItemsFixture {
protected:
    static constexpr int OfParties = 1; // below the tab of bosses
    void SetUp() override {
        ItemsFixture::SetUp();
        GoTo(DateTime(2023, 11, 19, 12)); // a Sunday
        me->level = 30;
        me->_Job = JOB_TYPE::ARCHER;
        Game().money = 1'000'000;
        Game().bsystemmsg = true;
    }
    static void GoTo(const DateTime& shown) {
        constexpr uint32_t ShownOffset = Limits::KoreaAhead * 3600;
        Game().realTimeSinceGameStart =
            GameMain::GetTimestamp(shown) - ShownOffset - static_cast<uint32_t>(Clock::RealTime());
    }
    static _TextData_SpecialDungeonInfo& Floor(int dungeon, int floor = 1) {
        return *TextDataHolder::GetTextData_SpecialDungeonInfo().m_dicTextData_AllSpecialDungeonInfo[dungeon][floor];
    }
    Ref<UICon_Dungeon> OpenWindow() {
        manager->UIOpen(Kind::UICon_Dungeon);
        App::RunFrames(4);
        Requests::EndAll(RequestEnd::Answered);
        return manager->Find<UICon_Dungeon>(Kind::UICon_Dungeon);
    }
    // The list as the server's answer fills it, and the card of one dungeon.
    static Ref<DungeonCard> Card(const Ref<DungeonPanel>& panel, int dungeon) {
        panel->GetDataResult();
        App::RunFrames(2);
        for (const Ref<ListItem>& row : panel->_infinitScroll_Horizontal->list_ListItem)
            if (const auto card = row.As<DungeonCard>(); card->SDID == dungeon && IsShown(card)) return card;
        return nullptr;
    }
};
} // namespace

TEST_F(DungeonWindowsTest, TabsAreThoseOfTheTable) {
    constexpr int OfTheDay = 101; // has no name among the tabs
    const auto window = OpenWindow();
    ASSERT_TRUE(window);
    EXPECT_EQ(window->_List_SubTabType, (List<int>{ToInt(DungeonUITab::Special), ToInt(DungeonUITab::TransformSujib),
                                                   ToInt(DungeonUITab::Event), OfTheDay}));
    EXPECT_EQ(window->_Text_SubTab[1]->GetText(), "둔갑 수집 던전");
    EXPECT_TRUE(IsShown(window->Control_Dungeon_Special) && IsShown(window->_Text_Explanation));
    EXPECT_EQ(window->_Text_Explanation->GetText(), "매일 05시에 초기화됩니다.");

    ASSERT_TRUE(Tap(window->_SubTab[2]));
    EXPECT_TRUE(IsShown(window->_Control_Dungeon_Event));
    EXPECT_FALSE(IsShown(window->Control_Dungeon_Special));
    window->ClickSubTab(3); // of the day
    EXPECT_TRUE(IsShown(window->_Control_Dungeon_Daily));
    window->ClickMainTab(ToInt(Tab::Boss));
    window->ClickSubTab(OfParties);
    EXPECT_TRUE(IsShown(window->_Control_Dungeon_Party));
    EXPECT_FALSE(IsShown(window->_Control_Dungeon_Daily));
    window->ClickMainTab(ToInt(Tab::MartialArts));
    EXPECT_EQ(window->_List_SubTabType, (List<int>{ToInt(DungeonUITab::Cooperate), ToInt(DungeonUITab::Lawnessless),
                                                   ToInt(DungeonUITab::DPS), ToInt(DungeonUITab::Wave)}));
    EXPECT_FALSE(IsShown(window->_Text_Explanation));
    window->ClickMainTab(ToInt(Tab::BossRaid));
    EXPECT_TRUE(IsShown(window->_Control_Dungeon_BossRaid));
    EXPECT_FALSE(IsShown(window->_SubTabCon));
    window->ClickMainTab(ToInt(Tab::Munpa));
    EXPECT_TRUE(IsShown(window->MunpaDungeonCon));
    EXPECT_FALSE(IsShown(window->_Control_Dungeon_BossRaid));
    window->MunpaDungeonCon->GetDataResult(1);
    EXPECT_EQ(window->MunpaDungeonCon->_List_DungeonData, List<int>{31});
    window->MunpaDungeonCon->DungeonInfoOpen(31, 0);
    EXPECT_EQ(Shown<Control_CastleDungeonInfo>(Kind::UICon_Confirm_CastleDungeonInfo)->_iCastleIndex, 1);
}

TEST_F(DungeonWindowsTest, ACardTellsWhyItsDungeonIsClosed) {
    const auto window = OpenWindow();
    const Ref<DungeonPanel> special = window->Control_Dungeon_Special;
    const auto sunday = [](int hour) { return DateTime(2023, 11, 19, hour); };
    const DateTime monday(2023, 11, 20, 12);
    const struct {
        int Dungeon;
        DateTime Now;
        int Level;
        const char* Lock;
    } cases[] = {
        {1, monday, 30, ""},
        {2, sunday(10), 30, ""},
        {2, sunday(21), 30, ""},
        {2, sunday(22), 30, "10시 ~ 22시"},
        {2, sunday(9), 4, "입장 허용 레벨 : 5"}, // the last reason counts
        {3, sunday(12), 30, ""},
        {3, monday, 30, "오늘은 열리지 않는 던전입니다."},
    };
    for (const auto& each : cases) {
        GoTo(each.Now);
        me->level = each.Level;
        const auto card = Card(special, each.Dungeon);
        ASSERT_TRUE(card);
        EXPECT_EQ(IsShown(card->Image_Lock) ? card->Text_Lock->GetText() : "", each.Lock) << each.Dungeon;
    }
    // Dungeons of bosses open their details at any hour.
    GoTo(sunday(12));
    me->level = 30;
    window->ClickMainTab(ToInt(Tab::Boss));
    const auto boss = Card(window->_Control_Dungeon_Boss, 22);
    EXPECT_FALSE(IsShown(boss->Image_Lock));
    EXPECT_NE(boss->Text_UseTime->GetText().find("20시"), std::string::npos);
    EXPECT_EQ(boss->Text_UseTime->GetColor(), Color::Red);
    GoTo(sunday(21));
    EXPECT_EQ(Card(window->_Control_Dungeon_Boss, 22)->Text_UseTime->GetColor(), Color::White);
}

TEST_F(DungeonWindowsTest, DungeonsOpenByTheirOwnClockWhereverThePlayerIs) {
    constexpr int Date = 1'700'000'000, Hour = 3600;
    Clock::UseManual(Date, 0);
    const auto window = OpenWindow();
    const auto lock = [&](int hour) {
        GoTo(DateTime(2023, 11, 19, hour));
        const auto card = Card(window->Control_Dungeon_Special, 2);
        return IsShown(card->Image_Lock) ? card->Text_Lock->GetText() : "";
    };
    EXPECT_EQ(lock(10), "");
    EXPECT_EQ(lock(21), "");
    EXPECT_EQ(lock(22), "1시 ~ 13시");

    Clock::UseManual(Date, 11 * Hour); // it is open there from 22 to 1
    GoTo(DateTime(2023, 11, 19, 20));
    manager->Confirm_DungeonInfo(22, 0, 0);
    EXPECT_TRUE(Shown<Control_BossDungeonInfo>(Kind::UICon_Confirm_BossDungeonInfo)->Button_Go->TakesTouches);
}

TEST_F(DungeonWindowsTest, ADifficultyIsRemembered) {
    const auto window = OpenWindow();
    auto card = Card(window->Control_Dungeon_Special, 1);
    EXPECT_EQ(card->Text_Title->GetText(), "도깨비굴");
    ASSERT_TRUE(Tap(card->_Button_Difficult));
    EXPECT_EQ(card->Text_Title->GetText(), "깊은 도깨비굴");
    EXPECT_TRUE(IsShown(card->_Eff_Difficult));
    EXPECT_EQ(Preferences().GetInt("DungeonIndex1"), 1);
    card = Card(window->Control_Dungeon_Special, 1);
    EXPECT_EQ(card->_iDifficulty, 1);
    card->ClickListItem();
    const auto details = Shown<Control_DungeonInfo>(Kind::UICon_Confirm_DungeonInfo);
    EXPECT_EQ(details->ClickedFloor, 4);
    EXPECT_TRUE(IsShown(details->DungeonSubTab[1]));
    EXPECT_FALSE(details->DungeonSubTab.Has(2) && IsShown(details->DungeonSubTab[2]));

    EXPECT_FALSE(IsShown(Card(window->Control_Dungeon_Special, 2)->_Button_Difficult));
}

TEST_F(DungeonWindowsTest, MoreTimeCostsAnItem) {
    constexpr int Incense = 3951; // adds time
    const auto window = OpenWindow();
    Game().dic_SD_ChargeRemainT_Sec.Set(1, 600);
    const auto charge = [&] {
        const auto card = Card(window->Control_Dungeon_Special, 1);
        EXPECT_TRUE(Tap(&card->Button_ChargeTime->Object()));
    };
    Sent().Clear();
    charge();
    Agree(); // there is none
    EXPECT_TRUE(Sent().Empty());

    const auto item = Own(Incense);
    charge();
    Decline();
    EXPECT_TRUE(Sent().Empty());
    charge();
    Agree();
    EXPECT_EQ(Sent<CP_ItemUse>().ItemIndex, Incense);
    Requests::EndAll(RequestEnd::Answered);

    item->qtx = 3;
    charge();
    Shown<UICon>(Kind::UICon_Confirm_ItemQtx_Use);
    Game().worldTeam = 1;
    manager->AllUIClose(false);
    Ref<DungeonPanel> panel = window->Control_Dungeon_Special;
    panel->ChargeTime(Card(panel, 1));
    EXPECT_TRUE(HasToast("UI.WORLDMAP.ERROR.MSG.2"));
}

TEST_F(DungeonWindowsTest, ABookOpensTheDetailsOfItsDungeonOnce) {
    const auto window = OpenWindow();
    window->OpenedFromDogamIdx = 2;
    window->Control_Dungeon_Special->GetDataResult();
    const auto details = Shown<Control_DungeonInfo>(Kind::UICon_Confirm_DungeonInfo);
    EXPECT_EQ(details->OpenDID, 2);
    details->Close();
    window->Control_Dungeon_Special->GetDataResult();
    App::RunFrames(4);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_Confirm_DungeonInfo));
}

TEST_F(DungeonWindowsTest, AFloorIsEnteredByWhoMay) {
    manager->Confirm_DungeonInfo(1, 0, 0);
    const auto details = Shown<Control_DungeonInfo>(Kind::UICon_Confirm_DungeonInfo);
    EXPECT_EQ(details->Text_DungeonTitle_Floor->GetText(), "도깨비굴 1층");
    EXPECT_EQ(details->DungeonSubTab[2]->Text_SubTab->GetText(), "3층");
    EXPECT_TRUE(IsShown(details->ItemIcon_New[3]));
    EXPECT_FALSE(IsShown(details->ItemIcon_New[4]));
    me->level = 11;
    ASSERT_TRUE(Tap(&details->DungeonSubTab[1]->Object()));
    EXPECT_EQ(details->Text_NowMyongHo->GetColor(), Color::Red);
    EXPECT_FALSE(details->Button_Go->TakesTouches);
    me->level = 12;
    details->DungeonSubTab[1]->ClickFloor();
    EXPECT_EQ(details->Button_Go->SpriteName(), "UI_Btn2");

    Sent().Clear();
    Game().bCurDungeon = true;
    ASSERT_TRUE(Tap(&details->Button_Go->Object()));
    EXPECT_TRUE(Sent().Empty());
    EXPECT_TRUE(HasToast("UI.DUNGEON.ERROR.MSG.3"));
    Game().bCurDungeon = false;
    details->ClickGO();
    const auto request = Sent<CP_Dungeon_Start>();
    EXPECT_EQ(std::pair(int(request.iDungeonID), int(request.iDungeonFloor)), std::pair(1, 2));
}

TEST_F(DungeonWindowsTest, ABossWaitsOnlyWhileTimeIsLeft) {
    const auto mayEnter = [&](uint32_t basic, uint32_t charged) {
        Game().dic_SD_BasicRemainT_Sec.Set(21, basic);
        Game().dic_SD_ChargeRemainT_Sec.Set(21, charged);
        manager->Confirm_DungeonInfo(21, 0, 0);
        return Shown<Control_BossDungeonInfo>(Kind::UICon_Confirm_BossDungeonInfo)->Button_Go->TakesTouches;
    };
    EXPECT_TRUE(mayEnter(600, 0));
    EXPECT_TRUE(mayEnter(0, 600));
    EXPECT_FALSE(mayEnter(0, 0));
    manager->Confirm_DungeonInfo(22, 0, 0); // from 20 to 23, and it is noon
    EXPECT_FALSE(Shown<Control_BossDungeonInfo>(Kind::UICon_Confirm_BossDungeonInfo)->Button_Go->TakesTouches);
}

TEST_F(DungeonWindowsTest, EachDifficultyOfTheWavesPaysForItself) {
    Game().dic_rankingDungeonRewardProgress.Set(2, 3);
    Game().rankingDungeonRemainEnterance = 2;
    manager->Confirm_DungeonInfo(10, 0, 0);
    const auto waves = Shown<Control_WaveDungeonInfo>(Kind::UICon_Confirm_WaveDungeonInfo);
    EXPECT_EQ(waves->Text_RewardProgress->GetText(), "0 / 5");
    waves->DungeonSubTab[1]->ClickFloor();
    EXPECT_EQ(waves->Text_RewardProgress->GetText(), "3 / 5");
    EXPECT_TRUE(IsShown(waves->Img_Complete[2]));
    EXPECT_FALSE(IsShown(waves->Img_Complete[3]));
    EXPECT_EQ(waves->Text_BaseTime->GetText(), "2 / 3");
    ASSERT_TRUE(Tap(&waves->DungeonSubTab[3]->Object())); // what the ranking brings
    EXPECT_EQ(waves->ClickedFloor, 2);
    waves->Close();
}

TEST_F(DungeonWindowsTest, ReachedScoresAreClaimedOneByOne) {
    Game().DPSDungeonPersonalReward = 0b0001;
    Game().DPSDungeonMyTotalScore = 6000;
    manager->Confirm_DungeonInfo(9, 0, 0);
    const auto scores = Shown<Control_DPSDungeonInfo>(Kind::UICon_Confirm_DPSDungeonInfo);
    ASSERT_TRUE(Tap(&scores->DungeonSubTab[1]->Object()));
    const auto row = [&](int i) { return scores->infinitScroll->list_ListItem[i].As<ListItem_DPSReward>(); };
    EXPECT_EQ(row(1)->Text_GoalScore->GetText(), "5,000점");
    EXPECT_TRUE(IsShown(row(0)->Img_Complete[0])); // received
    EXPECT_TRUE(IsShown(row(1)->_eff_Complete));   // to be claimed
    EXPECT_FALSE(IsShown(row(2)->_eff_Complete));  // to be earned
    Sent().Clear();
    row(1)->ClickListItem();
    const auto claim = Sent<CP_DPS_DUNGEON_REWARD>();
    EXPECT_EQ(std::tuple(int(claim._i32Type), int(claim._i32Index), int(claim._i32ReceiveType)),
              std::tuple(ToInt(DamageReward::Own), 2, DamageClaim::One));
}

TEST_F(DungeonWindowsTest, DropsStandInSections) {
    manager->Confirm_DropItem(9003); // materials, a group, potions, and two books under one name
    const auto window = Shown<Control_DropItem>(Kind::UICon_Confirm_DropItem);
    const auto& sections = window->_ItemGroupAccordions;
    ASSERT_EQ(sections.Count(), 4);
    EXPECT_EQ(sections[3]->_Text_Label->GetText(), "무공 비급");
    EXPECT_TRUE(IsShown(sections[0]->_InfiniteScroll));
    sections[3]->Click_ArrowButton();
    EXPECT_EQ(sections[3]->list_DropID_Etc, (List<int>{2101, 2102}));
    App::RunFrames(40);
    sections[1]->Click_ArrowButton();
    EXPECT_EQ(sections[1]->list_DropID_Etc.Count(), 4) << "what belongs to the group";

    window->Open(9001); // materials and potions
    App::RunFrames(40);
    EXPECT_TRUE(IsShown(sections[0]->_InfiniteScroll));
    EXPECT_FALSE(IsShown(sections[2]));
    sections[0]->Click_ArrowButton();
    App::RunFrames(40);
    EXPECT_FALSE(IsShown(sections[0]->_InfiniteScroll));

    window->Open(List<std::string>{"0", "words", "2001", "999999"});
    EXPECT_EQ(window->list_DropID, List<int>{2001});
    window->OpenCooperate(5);
    EXPECT_EQ(window->_Text_CooperateRewardTitle->GetText(), "호랑이 골짜기 보상");
    window->Open(123); // no such list
    EXPECT_FALSE(IsShown(window));
}

TEST_F(DungeonWindowsTest, AFloorOfTheTowerIsFoughtForOnce) {
    const auto window = OpenWindow();
    window->ClickMainTab(ToInt(Tab::Training));
    const auto tower = window->Control_Dungeon_InfinityTower;
    const auto floor = tower->control_TowerInfo;
    const struct {
        int Chosen, Level, Entries;
        bool IsTop, Goes, IsLit; // Goes: else it is skipped
        const char* Why = nullptr;
    } cases[] = {
        {3, 30, 5, false, false, false}, // won
        {5, 30, 5, false, true, true},
        {5, 2, 5, false, true, false, "UI.LEVELUP_EVENT.ERROR.LACK_LEVEL"},
        {5, 30, 0, false, true, false, "UI.TRAINING_DUNGEON.CURRENT_COUNT_ERROR"},
        {5, 30, 5, true, false, true},
        {6, 30, 5, false, true, false, "Control_TowerInfo.FloorBefore"},
    };
    for (const auto& each : cases) {
        SP_INFINITYTOWER_INFO info;
        info.i32CurrentFloor = 5;
        info.i32MaxFloor = 20;
        info.i32EnterCount = each.Entries;
        info.bMaxClear = each.IsTop;
        me->level = each.Level;
        Arrives(info);
        tower->SelectFloor(each.Chosen);
        EXPECT_EQ(IsShown(floor->Btn_Move), each.Goes) << each.Chosen << " " << each.Level;
        EXPECT_NE(IsShown(floor->Btn_Subdue), each.Goes);
        EXPECT_EQ(floor->Btn_Move->TakesTouches, each.IsLit) << each.Chosen << " " << each.Level;
        if (!each.Why) continue;
        App::RunFrames(2);
        EXPECT_TRUE(Tap(&floor->Btn_Move->Object()));
        EXPECT_TRUE(IsTold(GameMain::GetTranslationFile(each.Why))) << each.Why;
    }
    tower->SelectFloor(99);
    EXPECT_EQ(floor->textData_TowerInfo->i32Floor, 1);
}

TEST_F(DungeonWindowsTest, WonFloorsOfTheTowerAreSkippedSeveralTimes) {
    const auto window = OpenWindow();
    window->ClickMainTab(ToInt(Tab::Training));
    const auto tower = window->Control_Dungeon_InfinityTower;
    const auto floor = tower->control_TowerInfo;
    SP_INFINITYTOWER_INFO info;
    info.i32CurrentFloor = 5;
    info.i32MaxFloor = 20;
    info.i32EnterCount = 5;
    Arrives(info);
    tower->SelectFloor(1);
    tower->uICon_InfinityTower_Skip->OpenUI(*floor->textData_TowerInfo);
    tower->uICon_InfinityTower_Skip->ClickPlus();
    EXPECT_EQ(tower->uICon_InfinityTower_Skip->_Text_Exp->GetText(), "200");
    Sent().Clear();
    Requests::EndAll(RequestEnd::Answered);
    tower->uICon_InfinityTower_Skip->ConfirmButton();
    EXPECT_EQ(int(Sent<CP_INFINITYTOWER_SKIP>().i32Count), 2);
}

TEST_F(DungeonWindowsTest, ADungeonOfAPartyTellsItsDays) {
    const auto party = Templates::Make<Control_Dungeon_Party>("Control_Dungeon_Party", canvas);
    const auto days = TextDataHolder::GetTextData_PartyDungeon().dic_PartyDungeon[2][1];
    const List<int> usual = std::exchange(days->list_PartyDungeon_dow, {2, 4, 6});
    party->Open();
    EXPECT_EQ(party->ListItem_PartyDungeons[0]->text_CanDay->GetText(), "매일");
    EXPECT_EQ(party->ListItem_PartyDungeons[1]->text_CanDay->GetText(), "월 · 수 · 금");
    days->list_PartyDungeon_dow = usual;
    const auto boss = party->control_BossInfo;
    EXPECT_EQ(boss->Text_Stage_Time->GetText(), "제한 시간 10분");
    boss->ClickDifficulty(2);
    Sent().Clear();
    boss->ClickStart();
    const auto request = Sent<CP_PARTY_DUNGEON_SETTING>();
    EXPECT_EQ(std::pair(int(request.i32PartyDungeonIndex), int(request.i32PartyDungeonDifficulty)), std::pair(1, 2));
}

TEST_F(DungeonWindowsTest, DungeonsOfTheDayAreOpenAsLongAsTriesAreLeft) {
    const auto daily = Templates::Make<Control_Dungeon_Daily>("Control_Dungeon_Daily", canvas);
    Requests::EndAll(RequestEnd::Answered);
    daily->Open();
    SP_DAILY_DUNGEON_INFO info;
    info.i32Index[0] = 51;
    info.i32Count[0] = 1;
    Arrives(info);
    EXPECT_FALSE(IsShown(daily->List_DailyDungeon[0]->Block));
    EXPECT_TRUE(IsShown(daily->List_DailyDungeon[1]->Block));
    daily->List_DailyDungeon[0]->OnClickDetailInfo();
    const auto details = daily->control_Dungeon_Daily_Info;
    details->OnClickFloor(2);
    EXPECT_EQ(details->Text_RecommendedPower->GetText(), "1,000");
    Sent().Clear();
    details->OnClickDungeon();
    EXPECT_EQ(int(Sent<CP_DAILY_DUNGEON_START>().i32DailyDungeonFloor), 2);
}

// The leader sees who is ready, and nobody is kept waiting once he turns to something else.
TEST_F(DungeonWindowsTest, APartyGathersInItsRoom) {
    const auto window = OpenWindow();
    window->ClickMainTab(ToInt(Tab::Boss));
    window->ClickSubTab(OfParties);
    const auto room = window->_Control_Dungeon_Party->control_CreatePartyDungeon;
    SP_PARTY_DUNGEON_SETTING party;
    party.i32PartyDungeonIndex = 1;
    const auto join = [&](int place, const char* name) {
        PartyDungeonMemberInfo& member = party.sPartyDungeonMemberInfo[place];
        member.dwCharunique = static_cast<uint32_t>(70 + place);
        member.charName = name;
    };
    join(0, "견우");
    Arrives(party);
    EXPECT_FALSE(IsShown(room)) << "whoever is alone goes at once";
    join(1, "직녀");
    join(2, "춘향");
    Arrives(party);
    ASSERT_TRUE(IsShown(room));
    EXPECT_FALSE(room->Boss->text_BossName->GetText().empty());
    SP_PARTY_DUNGEON_CONFIRM_RESULT answer;
    answer.i32Charunique = 72;
    answer.result = ReadyAnswer::NotReady;
    Arrives(answer);
    const auto state = [&](int place) { return room->list_PartyPlayer[place]->text_PlayerState->GetText(); };
    EXPECT_EQ(std::tuple(state(0), state(1), state(2)), std::tuple("준비 완료", "대기 중", "거절"));
    EXPECT_FALSE(IsShown(room->list_PartyPlayer[3]));

    Sent().Clear();
    Requests::EndAll(RequestEnd::Answered);
    window->AllOff(); // he looks at other dungeons
    Sent<CP_PARTY_DUNGEON_CANCLE>();
    window->ClickSubTab(OfParties);
    EXPECT_FALSE(IsShown(room));
    Arrives(party);
    Sent().Clear();
    Arrives(SP_PARTY_DUNGEON_START());
    EXPECT_FALSE(IsShown(room));
    EXPECT_TRUE(Sent().Empty()) << "it has begun";
}

TEST_F(DungeonWindowsTest, AHuntingGroundOfAllServersTellsWhenItIsOpen) {
    const auto window = OpenWindow();
    window->ClickMainTab(ToInt(Tab::WorldHunt));
    const auto ground = window->WorldHuntingDungeonCon;
    _TextData_SpecialDungeonInfo& row = Floor(101);
    const _TextData_SpecialDungeonInfo usual = row;
    const struct {
        int From, To, Item;
        List<int> Days;
        const char *Time, *Lock;
    } cases[] = {
        {0, 0, 3951, {1, 2}, "1시간 남음", ""},
        {0, 0, 3951, {2}, "1시간 남음", "오늘은 열리지 않는 던전입니다."},
        {0, 0, 0, {2}, "1시간 남음", "오늘은 열리지 않는 던전입니다."},
        {10, 13, 0, {1}, "10시 ~ 13시", ""},
        {10, 12, 0, {1}, "10시 ~ 12시", "개방 시간 10시 ~ 12시"}, // it is noon
    };
    Game().dic_SD_BasicRemainT_Sec.Set(101, 3600);
    for (const auto& each : cases) {
        row.iDungeon_StartH = each.From;
        row.iDungeon_EndH = each.To;
        row.iDungeon_Charging_Item = each.Item;
        row.listDungeon_dow = each.Days;
        ground->UpdateUI();
        EXPECT_EQ(ground->_Text_BaseTime->GetText(), each.Time);
        EXPECT_EQ(IsShown(ground->_LockCon) ? ground->_Text_Lock->GetText() : "", each.Lock);
    }
    row = usual;

    Sent().Clear();
    ground->ClickGO();
    Agree();
    EXPECT_EQ(int(Sent<CP_Dungeon_Start>().iDungeonID), 101);
    Requests::EndAll(RequestEnd::Answered);
    ground->ClickGO();
    Agree(); // right behind the first
    EXPECT_TRUE(Sent().Empty());
}
