// The window of dungeons: its tabs, and the cards that tell which dungeons are open, for whom and how long.
#include "ui/dungeons/DungeonsFixture.h"

#include "ChangedForNow.h"
#include "engine/ui/Image.h"
#include "game/News.h"
#include "protocol/Items.h"
#include "ui/clans/MunpaDungeonCon.h"
#include "ui/dungeons/Control_BossDungeonInfo.h"
#include "ui/dungeons/Control_CastleDungeonInfo.h"
#include "ui/dungeons/Control_Dungeon_Daily.h"
#include "ui/dungeons/Control_Dungeon_Party.h"
#include "ui/dungeons/DungeonEntry.h"
#include "ui/dungeons/WorldHuntingDungeonCon.h"

using DungeonWindowsTest = DungeonsFixture;

// The position of a type in _List_SubTabType is also the index of its tab and its text. Index 1 is
// TransformSujib, 2 is Event and 3 is Daily, so another order in the table changes what the
// numbers below mean.
TEST_F(DungeonWindowsTest, TabsAreThoseOfTheTable) {
    const auto window = OpenWindow();
    ASSERT_TRUE(window);
    EXPECT_EQ(window->_List_SubTabType, (List<int>{ToInt(DungeonUITab::Special), ToInt(DungeonUITab::TransformSujib),
                                                   ToInt(DungeonUITab::Event), ToInt(DungeonUITab::Daily)}));
    EXPECT_EQ(window->_Text_SubTab[1]->GetText(), "둔갑 수집 던전");
    EXPECT_TRUE(IsShown(window->Control_Dungeon_Special) && IsShown(window->_Text_Explanation));
    EXPECT_EQ(window->_Text_Explanation->GetText(), "이용 시간과 횟수는 매일 05시에 초기화됩니다.");

    // This tab is changed by a touch, the next one by calling the handler directly. Both ways have
    // to end with the panel of the chosen type.
    ASSERT_TRUE(Tap(window->_SubTab[2]));
    EXPECT_TRUE(IsShown(window->_Control_Dungeon_Event));
    EXPECT_FALSE(IsShown(window->Control_Dungeon_Special));
    window->ClickSubTab(3); // the tab with the dungeons of the day
    EXPECT_TRUE(IsShown(window->_Control_Dungeon_Daily));
}

// One window is led through the main tabs without being opened again, so a panel that isn't hidden
// on a change would still be seen at the next step.
TEST_F(DungeonWindowsTest, EachMainTabHasItsPanel) {
    const auto window = OpenWindow();
    ASSERT_TRUE(window);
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
    // This tab has no kinds to choose from, so the whole row of sub tabs is hidden and not just
    // its entries.
    EXPECT_FALSE(IsShown(window->_SubTabCon));
    window->ClickMainTab(ToInt(Tab::Munpa));
    EXPECT_TRUE(IsShown(window->MunpaDungeonCon));
    EXPECT_FALSE(IsShown(window->_Control_Dungeon_BossRaid));
    window->MunpaDungeonCon->GetDataResult(1);
    EXPECT_EQ(window->MunpaDungeonCon->_List_DungeonData, List<int>{Cellar});
    // The call names the dungeon and 0, yet the details have to come up with castle index 1, so
    // the two numbers must not be mixed up.
    window->MunpaDungeonCon->DungeonInfoOpen(Cellar, 0);
    EXPECT_EQ(Shown<Control_CastleDungeonInfo>(Kind::UICon_Confirm_CastleDungeonInfo)->_iCastleIndex, 1);
}

TEST_F(DungeonWindowsTest, ACardTellsWhyItsDungeonIsClosed) {
    const auto window = OpenWindow();
    const Ref<DungeonPanel> special = window->Control_Dungeon_Special;
    const DateTime monday(2023, 11, 20, 12);
    // An empty Lock stands for an open dungeon. The closing hour itself is already closed: Mine
    // opens at 10, is still open at 21 and is locked at 22. If both level and hour are wrong, the
    // level is told. River shows that the day is checked too, since its Monday case has the same
    // hour as its open Sunday.
    const struct {
        int Dungeon;
        DateTime Now;
        int Level;
        const char* Lock;
    } cases[] = {
        {Cave, monday, 30, ""},
        {Mine, Sunday(10), 30, ""},
        {Mine, Sunday(21), 30, ""},
        {Mine, Sunday(22), 30, "10시 ~ 22시"},
        {Mine, Sunday(9), 4, "입장 허용 레벨 : 5"}, // without it the right hour doesn't help him
        {River, Sunday(12), 30, ""},
        {River, monday, 30, "오늘은 열리지 않는 던전입니다."},
    };
    for (const auto& each : cases) {
        // Time and level are set before Card is called, because Card fills the list anew and the
        // cards judge both at that moment.
        SetTimeInKorea(each.Now);
        me->level = each.Level;
        const auto card = Card(special, each.Dungeon);
        ASSERT_TRUE(card);
        // The text counts only while the lock is shown, so words left over in a hidden lock don't
        // matter.
        EXPECT_EQ(IsShown(card->Image_Lock) ? card->Text_Lock->GetText() : "", each.Lock) << each.Dungeon;
    }
    EXPECT_EQ(Card(special, Cave)->Text_About->GetText(), "입장 레벨 10\n입장 비용 엽전 100");
}

// Card is called once here, since a second call would fill the list anew. The same card has to
// change its lock while it stays open.
TEST_F(DungeonWindowsTest, OpenCardsFollowTheHourAndTheLevel) {
    const auto window = OpenWindow();
    me->level = 4;
    SetTimeInKorea(Sunday(9));
    const auto card = Card(window->Control_Dungeon_Special, Mine);
    ASSERT_TRUE(card);
    EXPECT_EQ(card->Text_Lock->GetText(), "입장 허용 레벨 : 5");
    me->level = 5;
    // The level is written as a plain field, so its change has to be told by hand. At level 5 the
    // first reason is gone, and the hour, 9 instead of at least 10, becomes the next one.
    News::Tell(Refresh::Level);
    EXPECT_EQ(card->Text_Lock->GetText(), "10시 ~ 22시");
    SetTimeInKorea(Sunday(10));
    // Nothing is told about the hour. The card looks at the clock by itself now and then, so the
    // time passed here goes just beyond its next look.
    Pass(UntilNextLook + 1, 1);
    EXPECT_FALSE(IsShown(card->Image_Lock));
}

// The hours of a boss are told by the colour of the time and not by a lock. Noon lies outside of
// 20 to 23 and gives red, 21 lies inside and gives white.
TEST_F(DungeonWindowsTest, DungeonsOfBossesOpenTheirDetailsAtAnyHour) {
    const auto window = OpenWindow();
    SetTimeInKorea(Sunday(12));
    me->level = 30;
    window->ClickMainTab(ToInt(Tab::Boss));
    const auto boss = Card(window->_Control_Dungeon_Boss, Throne);
    EXPECT_FALSE(IsShown(boss->Image_Lock));
    EXPECT_NE(boss->Text_UseTime->GetText().find("20시"), std::string::npos);
    EXPECT_EQ(boss->Text_UseTime->GetColor(), Color::Red);
    SetTimeInKorea(Sunday(21));
    EXPECT_EQ(Card(window->_Control_Dungeon_Boss, Throne)->Text_UseTime->GetColor(), Color::White);
}

// Opening hours in the table are those of Korea, nine hours ahead of Greenwich, while the texts
// use the player's own clock. So 10 to 22 reads as 1 to 13 for a player in Greenwich, but whether
// the dungeon is open must not depend on where he is.
TEST_F(DungeonWindowsTest, DungeonsOpenByTheirOwnClockWhereverThePlayerIs) {
    constexpr int Date = 1'700'000'000, Hour = 3600, Greenwich = 0, EastOfKorea = 11 * Hour;
    Clock::UseManual(Date, Greenwich);
    const auto window = OpenWindow();
    const auto lock = [&](int hour) {
        // This sets the hour in Korea whatever offset the clock has, so the same argument means
        // the same moment of opening for all players.
        SetTimeInKorea(Sunday(hour));
        const auto card = Card(window->Control_Dungeon_Special, Mine);
        return IsShown(card->Image_Lock) ? card->Text_Lock->GetText() : "";
    };
    EXPECT_EQ(lock(10), "");
    EXPECT_EQ(lock(21), "");
    EXPECT_EQ(lock(22), "1시 ~ 13시") << "10 to 22 o'clock in Korea";

    Clock::UseManual(Date, EastOfKorea); // in the player's time the dungeon is open from 22 to 1
    // The hour is set again after the offset has changed. It is 20 in Korea and 22 for the player,
    // the first hour of opening. His closing hour, 1, is smaller than his opening hour, so a plain
    // comparison of local hours would find the dungeon closed.
    SetTimeInKorea(Sunday(20));
    manager->Confirm_DungeonInfo(Throne);
    EXPECT_TRUE(Shown<Control_BossDungeonInfo>(Kind::UICon_Confirm_BossDungeonInfo)->Button_Go->TakesTouches);
}

TEST_F(DungeonWindowsTest, ADifficultyIsRemembered) {
    const auto window = OpenWindow();
    auto card = Card(window->Control_Dungeon_Special, Cave);
    EXPECT_EQ(card->Text_Title->GetText(), "도깨비굴");
    ASSERT_TRUE(Tap(card->_Button_Difficult));
    EXPECT_EQ(card->Text_Title->GetText(), "깊은 도깨비굴");
    EXPECT_TRUE(IsShown(card->_Eff_Difficult));
    // The choice is written to the preferences, and the list that is filled anew below takes it up
    // again, so the card comes back with difficulty 1.
    EXPECT_EQ(Preferences().GetInt("DungeonIndex1"), 1);
    card = Card(window->Control_Dungeon_Special, Cave);
    EXPECT_EQ(card->_iDifficulty, 1);
    card->ClickListItem();
    const auto details = Shown<Control_DungeonInfo>(Kind::UICon_Confirm_DungeonInfo);
    // The hard floors are counted on after the three usual ones, so the first of them is floor 4.
    // Two hard floors need the sub tabs 0 and 1.
    EXPECT_EQ(details->ClickedFloor, 4);
    EXPECT_TRUE(IsShown(details->DungeonSubTab[1]));
    // The third tab may be missing or just hidden. Has is asked first, so that a missing one isn't
    // accessed.
    EXPECT_FALSE(details->DungeonSubTab.Has(2) && IsShown(details->DungeonSubTab[2]));

    EXPECT_FALSE(IsShown(Card(window->Control_Dungeon_Special, Mine)->_Button_Difficult));
}

// The way to a request has several branches: without the item nothing is sent, with it a question
// comes first, and a stack may lead to a window for the quantity.
TEST_F(DungeonWindowsTest, MoreTimeCostsAnItem) {
    const auto window = OpenWindow();
    Game().dic_SD_ChargeRemainT_Sec.Set(Cave, 600);
    // The card is fetched anew for each charge, as the list may have been filled again since the
    // last one.
    const auto charge = [&] {
        const auto card = Card(window->Control_Dungeon_Special, Cave);
        EXPECT_TRUE(Tap(&card->Button_ChargeTime->Object()));
    };
    Sent().Clear();
    charge();
    Agree(); // he has no incense
    EXPECT_TRUE(Sent().Empty());

    const auto item = Own(Incense);
    charge();
    Decline();
    EXPECT_TRUE(Sent().Empty());
    charge();
    Agree();
    EXPECT_EQ(Sent<CP_ItemUse>().ItemIndex, Incense);
    // No server answers here, so the request is ended by hand before the next charge begins.
    Requests::EndAll(RequestEnd::Answered);

    item->qtx = 3;
    {
        constexpr int UsedOneByOne = 0;
        // The kind of the item is changed in the table just for this block. With it a stack of
        // three is asked about like a single item. The usual kind has to be back before the charge
        // below, which expects the window for the quantity with the same stack.
        const ChangedForNow kind(Row(Incense).iItem_BaseType, UsedOneByOne);
        charge();
        Agree();
        EXPECT_EQ(Sent<CP_ItemUse>().ItemIndex, Incense);
        Requests::EndAll(RequestEnd::Answered);
    }
    charge();
    Shown<UICon>(Kind::UICon_Confirm_ItemQtx_Use);
    Game().worldTeam = 1;
    manager->AllUIClose(false);
    Ref<DungeonPanel> panel = window->Control_Dungeon_Special;
    // The panel is called directly this time, and the refusal shows up as a toast instead of a
    // question.
    panel->ChargeTime(Card(panel, Cave));
    EXPECT_TRUE(HasToast("UI.WORLDMAP.ERROR.MSG.2"));
}

// The card is fetched before the answer arrives and not again afterwards, so the answer itself has
// to change the card that is on the screen.
TEST_F(DungeonWindowsTest, MoreEntriesAreShownAtOnce) {
    constexpr int TabOfWaves = 3, WavePass = 3952; // the second adds entries into the waves
    const auto window = OpenWindow();
    window->ClickMainTab(ToInt(Tab::MartialArts));
    window->ClickSubTab(TabOfWaves);
    const auto card = Card(window->_Control_Dungeon_Wave, Waves);
    ASSERT_TRUE(card);
    SP_ItemUse answer;
    answer.itemInfo.iIndex = WavePass;
    answer.itemInfo.i64unique = Own(WavePass)->unique;
    // For this item the field carries a number of entries and not a time, so 4 has to appear as a
    // count at the start of the text.
    answer.uBuffEndTimeStamp = 4; // so many there are now
    Arrives(answer);
    EXPECT_TRUE(card->Text_ChargeTime->GetText().starts_with("4")) << card->Text_ChargeTime->GetText();
}

TEST_F(DungeonWindowsTest, ABookOpensTheDetailsOfItsDungeonOnce) {
    const auto window = OpenWindow();
    // The wish to open a dungeon is kept in the window until its list is filled. The first
    // GetDataResult has to use it up, or the details would come back whenever the list is filled
    // again.
    window->OpenedFromDogamIdx = Mine;
    window->Control_Dungeon_Special->GetDataResult();
    const auto details = Shown<Control_DungeonInfo>(Kind::UICon_Confirm_DungeonInfo);
    EXPECT_EQ(details->OpenDID, Mine);
    details->Close();
    window->Control_Dungeon_Special->GetDataResult();
    // These frames give the details time to appear. Without them the check could pass merely
    // because it came too early.
    App::RunFrames(4);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_Confirm_DungeonInfo));
}

TEST_F(DungeonWindowsTest, DungeonsOfTheDayAreOpenAsLongAsTriesAreLeft) {
    const auto daily = Templates::Make<Control_Dungeon_Daily>("Control_Dungeon_Daily", canvas);
    Requests::EndAll(RequestEnd::Answered);
    daily->Open();
    constexpr int FirstOfTheDay = 51;
    SP_DAILY_DUNGEON_INFO info;
    info.i32Index[0] = FirstOfTheDay;
    // One try is left for the first dungeon. The other entries of the answer stay unfilled, so the
    // second dungeon has to be blocked.
    info.i32Count[0] = 1;
    Arrives(info);
    EXPECT_FALSE(IsShown(daily->List_DailyDungeon[0]->Block));
    EXPECT_TRUE(IsShown(daily->List_DailyDungeon[1]->Block));
    daily->List_DailyDungeon[0]->OnClickDetailInfo();
    const auto details = daily->control_Dungeon_Daily_Info;
    // The details stay open while both answers arrive, so their button has to follow the new
    // count. The loop ends with 1, because the steps below need a dungeon that can be entered.
    for (const int left : {0, 1}) { // a new day begins while they are open
        info.i32Count[0] = left;
        Arrives(info);
        EXPECT_EQ(details->Image_Join->TakesTouches, left != 0);
    }
    details->OnClickFloor(2);
    EXPECT_EQ(details->Text_RecommendedPower->GetText(), "1,000");
    Sent().Clear();
    // The floor that was clicked has to reach the request: 2 was chosen above and 2 is sent.
    details->OnClickDungeon();
    EXPECT_EQ(int(Sent<CP_DAILY_DUNGEON_START>().i32DailyDungeonFloor), 2);
}

TEST_F(DungeonWindowsTest, AHuntingGroundOfAllServersTellsWhenItIsOpen) {
    const auto window = OpenWindow();
    window->ClickMainTab(ToInt(Tab::WorldHunt));
    const auto ground = window->WorldHuntingDungeonCon;
    // This refers to the row in the shared table and not to a copy, so the loop changes what other
    // tests would read. The copy below restores it at the end. The checks in between are EXPECT,
    // because an ASSERT that fails would leave the test before that.
    _TextData_SpecialDungeonInfo& row = Floor(HuntingGround);
    const _TextData_SpecialDungeonInfo usual = row;
    // Days are counted from Sunday as 1 in the table, so Monday is 2.
    enum { OnSunday = 1, OnMonday };
    constexpr const char *Closed = "오늘은 열리지 않는 던전입니다.", *AnHourIsLeft = "1시간 남음";
    // If From and To are both 0 there are no hours of opening, and the time left is shown instead,
    // 3600 seconds as one hour. With hours, the end isn't part of them: at noon 10 to 12 is
    // closed, while 10 to 12:30 is still open. A closed day locks the ground with or without an
    // item.
    const struct {
        int From = 0, To = 0, ToMinute = 0; // hours of opening, when it is noon now
        int Item = 0;                       // an item that adds time
        List<int> Days;
        const char *Time, *Lock = "";
    } cases[] = {
        {.Item = Incense, .Days = {OnSunday, OnMonday}, .Time = AnHourIsLeft},
        {.Item = Incense, .Days = {OnMonday}, .Time = AnHourIsLeft, .Lock = Closed},
        {.Days = {OnMonday}, .Time = AnHourIsLeft, .Lock = Closed},
        {.From = 10, .To = 13, .Days = {OnSunday}, .Time = "10시 ~ 13시"},
        {.From = 10, .To = 12, .Days = {OnSunday}, .Time = "10시 ~ 12시", .Lock = "개방 시간 10시 ~ 12시"},
        {.From = 10, .To = 12, .ToMinute = 30, .Days = {OnSunday}, .Time = "10시 ~ 12시 30분"},
    };
    Game().dic_SD_BasicRemainT_Sec.Set(HuntingGround, 3600);
    for (const auto& each : cases) {
        // All five fields are written in each round, so nothing of the case before remains in the
        // row.
        row.iDungeon_StartH = each.From;
        row.iDungeon_EndH = each.To;
        row.iDungeon_EndM = each.ToMinute;
        row.iDungeon_Charging_Item = each.Item;
        row.listDungeon_dow = each.Days;
        ground->UpdateUI();
        EXPECT_EQ(ground->_Text_BaseTime->GetText(), each.Time);
        EXPECT_EQ(IsShown(ground->_LockCon) ? ground->_Text_Lock->GetText() : "", each.Lock);
    }
    row = usual;
}

TEST_F(DungeonWindowsTest, AHuntingGroundOfAllServersIsEnteredOnce) {
    const auto window = OpenWindow();
    window->ClickMainTab(ToInt(Tab::WorldHunt));
    const auto ground = window->WorldHuntingDungeonCon;
    Game().dic_SD_BasicRemainT_Sec.Set(HuntingGround, 3600);
    Sent().Clear();
    // Someone who is already in a dungeon is turned away with a toast, before any question is
    // asked.
    Game().bCurDungeon = true;
    ground->ClickGO();
    EXPECT_TRUE(HasToast("UI.DUNGEON.ERROR.MSG.3"));
    Game().bCurDungeon = false;
    ground->ClickGO();
    Agree();
    EXPECT_EQ(int(Sent<CP_Dungeon_Start>().iDungeonID), HuntingGround);
    Requests::EndAll(RequestEnd::Answered);
    // The first request has already been ended, so it can't be what stops the second. The recent
    // visit alone has to hold it back, even though the player agrees again.
    ground->ClickGO();
    Agree(); // right after the first visit was asked for
    EXPECT_TRUE(Sent().Empty());
}
