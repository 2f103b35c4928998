// The timetable of the NPCs that an event summons.
#include "ui/events/EventWindowFixture.h"

#include "engine/DateTime.h"
#include "tables/events/EventPageTables.h"
#include "ui/events/NpcSummonEventCon.h"

using SummonedNpcsTest = EventWindowFixture;

TEST_F(SummonedNpcsTest, TheTimetableBeginsAtFive) {
    TextData_NpcSummonEventInfo& table = TextDataHolder::GetTextData_NpcSummonEventInfo();
    // The columns: index, time, NPC, its name, its picture, what it drops, and the way to it.
    const auto row = [](int index, const char* time) {
        return fmt::format("{}\t{}\t2001\t-\tMonster_Hare\t2001\t1\n", index, time);
    };
    const char* const withoutMinutes = "9"; // such a row is left out
    EXPECT_TRUE(
        table.ReadTextData(row(1, "21/0") + row(2, "12/0") + row(3, "2/0") + row(4, "21/0") + row(5, withoutMinutes)));
    const struct {
        int Hour, Minute, Chosen, Over; // Chosen: which tab is chosen; Over: how many tabs are over
    } cases[] = {{21, 20, 1, 1}, {21, 31, 2, 2}, {1, 0, 2, 2}, {3, 0, 2, 3}, {5, 0, 0, 0}};
    Open();
    window->npcSummonEventCon()->delayMinute = 30; // the NPCs of 21:00 are there until 21:30
    const uint32_t midnight =
        now - static_cast<uint32_t>(GameMain::GetDateTime_ByLocal(now).TimeOfDay().TotalSeconds());
    const auto setClock = [&](int hour, int minute) {
        const uint32_t time = midnight + static_cast<uint32_t>(hour * 3600 + minute * 60);
        Game().realTimeSinceGameStart = time - static_cast<uint32_t>(Clock::RealTime());
    };
    for (const auto& each : cases) {
        setClock(each.Hour, each.Minute);
        window->npcSummonEventCon()->Open();
        App::RunFrames(2);
        const NpcSummonEventCon& page = *window->npcSummonEventCon();
        const std::string when = fmt::format("{}:{}", each.Hour, each.Minute);
        ASSERT_EQ(page.List_TimeTabs.Count(), 3);
        EXPECT_EQ(page.List_TimeTabs[0]->GetText() + " " + page.List_TimeTabs[1]->GetText() + " " +
                      page.List_TimeTabs[2]->GetText(),
                  "12:00 21:00 02:00");
        for (int i = 0; i < 3; ++i)
            EXPECT_EQ(page.List_TimeTabs[i]->GetColor() == page.AfterTimeTabColor, i < each.Over) << when << " " << i;
        EXPECT_EQ(page.TimeTabSelect->Object().Position(),
                  page.List_TimeTabs[each.Chosen]->Object().Parent()->Position())
            << when;
    }
    Press(Kind::NpcSummon);
    const auto page = window->npcSummonEventCon();
    ASSERT_TRUE(Tap(page->List_TimeTabs[1]->Object().Parent()));
    const auto& npcs = page->List_NpcSummonEventItems;
    EXPECT_TRUE(npcs.Count() == 2 && IsShown(npcs[1]));
    EXPECT_EQ(npcs[1]->_summonInfo->iIndex, 4);
}
