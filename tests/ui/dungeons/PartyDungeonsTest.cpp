// Dungeons for parties, in the window of dungeons: the days when they are open, and the room in which a party gathers.
#include "ui/dungeons/DungeonsFixture.h"

#include "protocol/enums/DungeonActions.h"
#include "ui/dungeons/Control_Dungeon_Party.h"

// Two tests build the panel alone from its template, and the last one goes through the whole
// window, because there it matters what happens when the leader leaves the tab. Answers of the
// server are played in with Arrives, and what the client asks for is read back from Sent. The room
// of a party follows SP_PARTY_DUNGEON_SETTING: it shows once there is more than the leader, and it
// closes when he turns away or the dungeon starts.
class PartyDungeonsTest : public DungeonsFixture {
protected:
    enum : int { BanditsLair = 1, FoxHollow }; // the second one opens on some days only
    Ref<Control_Dungeon_Party> OpenPanel() {
        const auto panel = Templates::Make<Control_Dungeon_Party>("Control_Dungeon_Party", canvas);
        panel->Open();
        return panel;
    }
};

// The rows stand in the order of the indices, so rows[0] is BanditsLair. Days are joined before
// one common ending, from Sunday on: Sunday, Friday and Saturday become "일금토요일".
TEST_F(PartyDungeonsTest, EachTellsItsDays) {
    const auto& rows = OpenPanel()->ListItem_PartyDungeons;
    EXPECT_EQ(rows[0]->text_CanDay->GetText(), "매일");
    EXPECT_EQ(rows[1]->text_CanDay->GetText(), "일금토요일");
}

TEST_F(PartyDungeonsTest, APartyIsCalledToTheChosenDifficulty) {
    constexpr int Normal = 2;
    const auto boss = OpenPanel()->control_BossInfo;
    EXPECT_EQ(boss->Text_Stage_Time->GetText(), "제한 시간 10분");
    boss->ClickDifficulty(Normal);
    Sent().Clear();
    boss->ClickStart();
    const auto request = Sent<CP_PARTY_DUNGEON_SETTING>();
    // No row was pressed, so the request names the first dungeon, with which the panel opens.
    EXPECT_EQ(request.i32PartyDungeonIndex, BanditsLair);
    EXPECT_EQ(request.i32PartyDungeonDifficulty, Normal);
}

// The leader sees who is ready. When he turns to something else, nobody is kept waiting.
TEST_F(PartyDungeonsTest, APartyGathersInItsRoom) {
    const auto window = OpenWindow();
    window->ClickMainTab(ToInt(Tab::Boss));
    window->ClickSubTab(OfParties);
    const auto room = window->_Control_Dungeon_Party->control_CreatePartyDungeon;
    SP_PARTY_DUNGEON_SETTING party;
    party.i32PartyDungeonIndex = BanditsLair;
    enum : uint32_t { Leader = 70, Second, Third };
    // The place is the distance from Leader: 72 - 70 puts Third at place 2. Members stay in party,
    // so a later Arrives(party) tells of those who joined before, too.
    const auto join = [&](uint32_t unique, const char* name) {
        PartyDungeonMemberInfo& member = party.sPartyDungeonMemberInfo[unique - Leader];
        member.dwCharunique = unique;
        member.charName = name;
    };
    join(Leader, "견우");
    Arrives(party);
    EXPECT_FALSE(IsShown(room)) << "whoever is alone goes at once";
    join(Second, "직녀");
    join(Third, "춘향");
    Arrives(party);
    ASSERT_TRUE(IsShown(room));
    EXPECT_FALSE(room->Boss->text_BossName->GetText().empty());
    SP_PARTY_DUNGEON_CONFIRM_RESULT answer;
    answer.i32Charunique = Third;
    answer.result = ReadyAnswer::NotReady;
    Arrives(answer);
    const auto state = [&](int place) { return room->list_PartyPlayer[place]->text_PlayerState->GetText(); };
    // Only Third has answered. The leader counts as ready without an answer, and Second is still
    // waited for.
    EXPECT_EQ(std::tuple(state(0), state(1), state(2)), std::tuple("준비 완료", "대기 중", "거절"));
    EXPECT_FALSE(IsShown(room->list_PartyPlayer[3]));

    Sent().Clear();
    Requests::EndAll(RequestEnd::Answered);
    window->AllOff(); // the leader looks at other dungeons
    Sent<CP_PARTY_DUNGEON_CANCLE>();
    window->ClickSubTab(OfParties);
    EXPECT_FALSE(IsShown(room));
    Arrives(party);
    Sent().Clear();
    // The start closes the room as turning away did, but here no cancellation may follow.
    Arrives(SP_PARTY_DUNGEON_START());
    EXPECT_FALSE(IsShown(room));
    EXPECT_TRUE(Sent().Empty()) << "it has begun";
}
