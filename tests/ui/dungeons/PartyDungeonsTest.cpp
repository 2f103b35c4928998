// Dungeons of parties in the window of dungeons: their days, and the room in which a party gathers.
#include "ui/dungeons/DungeonsFixture.h"

#include "protocol/enums/DungeonActions.h"
#include "tables/dungeons/TextData_PartyDungeon.h"
#include "ui/dungeons/Control_Dungeon_Party.h"

using PartyDungeonsTest = DungeonsFixture;

TEST_F(PartyDungeonsTest, ADungeonOfAPartyTellsItsDays) {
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

// The leader sees who is ready, and nobody is kept waiting once he turns to something else.
TEST_F(PartyDungeonsTest, APartyGathersInItsRoom) {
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
