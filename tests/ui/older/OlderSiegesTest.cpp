// Sieges in the older windows: their phases, the ways to them, and the bar of a battle.
#include "ui/older/OlderCastlesFixture.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/records/ClanRecords.h"
#include "game/records/OlderSiegeRecords.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "map/PlainMap.h"
#include "protocol/Castles.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/CastleBattles.h"
#include "protocol/enums/Maps.h"
#include "protocol/enums/SiegeSchedule.h"
#include "tables/TextDataHolder.h"
#include "ui/older/castles/Button_CastleWarp.h"
#include "ui/older/castles/CastleTopUICon.h"
#include "ui/older/castles/CastleWarpUIContainer.h"
#include "ui/older/castles/OlderSieges.h"

namespace {
// Feeds news of sieges to the client and checks what the older windows make of it: notices,
// countdowns, the ways to a castle, and the bar of a battle. A test usually sets up a castle and
// the player's clan, then sends a phase with its end time, and reads the texts or the next
// request. Castles and phases stay in the game between these calls, so their order matters, and
// loops reset what a former round left behind. The last test asks for the side of a clan directly,
// without a window.
class OlderSiegesTest : public OlderCastlesFixture {
protected:
    // The notice that is shown over the screen; an empty text without one.
    std::string Announced() const { return IsShown(notice) ? notice->Text_Notice->GetText() : ""; }
};
} // namespace

TEST_F(OlderSiegesTest, ASiegeIsFollowed) {
    struct Step {
        State To;
        const char* Says;
        bool Forgets; // whether the client forgets what it knew about castles
    };
    constexpr uint32_t End = 77;
    // The steps build on each other. Recruiting as the first news says nothing, after another
    // phase it is announced, and the same phase again is silent. Castles are forgotten on entering
    // the wait after the challenges and on entering peace, but not when peace is repeated.
    for (const Step& step : {Step{State::MercenaryRecruit, "", false}, // the first news after the player has signed in
                             {State::ChallengeRequest, "", false},
                             {State::ChallengeWait, "", true},
                             {State::MercenaryRecruit, "지금부터 45분간 의용대를 모집합니다.", false},
                             {State::MercenaryRecruit, "", false},
                             {State::WarWait, "의용대 모집이 마감되었습니다.", false},
                             {State::War, "", false},
                             {State::Peace, "", true},
                             {State::Peace, "", false}}) {
        SCOPED_TRACE(ToInt(step.To));
        // The castle is put back in every step, so an empty list means that this very step cleared
        // it. The notice is hidden for the same reason, or an old text would count as new.
        Castle(City, Own);
        notice->Object().SetActive(false);
        Schedule(Type::MainCastle, step.To, End);
        EXPECT_EQ(Announced(), step.Says);
        EXPECT_EQ(Game().dic_Castle.Empty(), step.Forgets);
        EXPECT_EQ(Game().castleSieges.Get(Type::MainCastle).uCastleWarEnd_TimeStamp, End);
    }
    // News of one type of siege must leave the other types untouched.
    EXPECT_EQ(Game().castleSieges.Get(Type::WorldCastle).CastleState, State::None);
}

TEST_F(OlderSiegesTest, ANoticeNamesItsCastle) {
    // The wait comes first because recruiting is silent as the first news. It also makes the
    // client forget the castle, which the second round puts back so that the notice has a name to
    // show.
    for (const State state : {State::ChallengeWait, State::MercenaryRecruit}) {
        Castle(City, Own);
        Schedule(Type::MainCastle, state);
    }
    ASSERT_TRUE(IsShown(notice) && IsShown(notice->Heading));
    EXPECT_EQ(notice->Text_Heading->GetText(), "성1");
}

TEST_F(OlderSiegesTest, ItsStartIsCountedDown) {
    Castle(City, Own);
    SP_CastleSchedules start;
    start.uVar = SiegeNews::OfCastle;
    start.uVarT = SiegeNews::StartsForOwner;
    Arrives(start);
    EXPECT_EQ(Announced(), "도성 점령전이 5초후 시작됩니다.");
    // Small steps let the countdown run second by second. After 10.4 seconds it is over and the
    // next notice has taken its place.
    Pass(10.4, 0.1);
    EXPECT_EQ(Announced(), "제한시간동안 아군의 수호탑을 보호하세요.");
    notice->Object().SetActive(false);
    start.uVarT = SiegeNews::WayBack; // this news is only for players on the map of a battle, who are led home
    Arrives(start);
    EXPECT_EQ(Announced(), "");
}

TEST_F(OlderSiegesTest, TheWayThereCountsPhases) {
    const auto button = Templates::Make<Button_CastleWarp>("Button_CastleWarp", canvas);
    EXPECT_FALSE(IsShown(button));
    BeOf(Own);
    Castle(OfServers, Own);
    using namespace SiegeHours;
    // The text goes by the time that is left, since the phase sent is the same in every row. A
    // limit still belongs to the part that ends there: at it 0 seconds are left, and one second
    // later the next count begins. Thus the battle takes the last 60 minutes, and recruiting ends
    // 15 minutes before it.
    for (const auto& [untilEnd, text] : {std::pair(RecruitingEnds, "의용대 모집 마감까지 0초"),
                                         {RecruitingEnds - 1, "공성 시작까지 14분 59초"},
                                         {BattleBegins, "공성 시작까지 0초"},
                                         {BattleBegins - 1, "공성 종료까지 59분 59초"}}) {
        button->Object().SetActive(false); // the button's menu is closed
        Schedule(Type::WorldCastle, State::MercenaryRecruit, Now() + untilEnd);
        button->Object().SetActive(true);
        EXPECT_EQ(button->Text_CastleWarp->GetText(), text);
    }

    // From here the screen knows the button, so news changes its text without the button being
    // switched off and on.
    Game().PlayUIManager_->MainUIContainer_->Button_CastleWarp = button;
    Castle(OfServers, Other); // his clan fights only for a strong point, while this siege still recruits
    Castle(Fort, Own);
    Schedule(Type::StrongPoint, State::MercenaryRecruit, Now() + RecruitingEnds + 100);
    // One minute more than the length of the battle is left, so its start is one minute away. The
    // siege between servers is ignored, as the player's clan has no part in it now.
    Schedule(Type::StrongPoint, State::WarWait, Now() + BattleBegins + Minute);
    EXPECT_EQ(button->Text_CastleWarp->GetText(), "공성 시작까지 1분");
    Schedule(Type::StrongPoint, State::War, Now() + Minute);
    EXPECT_EQ(button->Text_CastleWarp->GetText(), "공성 종료까지 1분");
}

TEST_F(OlderSiegesTest, VolunteersAreCalledUntilTheirServiceIsOver) {
    const auto button = Templates::Make<Button_CastleWarp>("Button_CastleWarp", canvas);
    Game().PlayUIManager_->MainUIContainer_->Button_CastleWarp = button;
    Castle(City, Own, JustTaken, Other);
    BeOf(0);
    Schedule(Type::MainCastle, State::MercenaryRecruit, Now() + SiegeHours::RecruitingEnds);
    // The order matters: the button is visible after the first round, so the second proves that it
    // is hidden again when the service is over.
    for (const ArmyPart part : {ArmyPart::Fights, ArmyPart::None}) {
        Sent().Clear();
        // News of the attackers makes the client ask for the armies, and only that second answer
        // tells whether the player serves in one.
        SP_CastleChallengeInfo attackers;
        attackers.iCastleID = City;
        Arrives(attackers);
        ExpectSent<CP_MercenaryRecruitList>();
        SP_MercenaryRecruitList armies;
        armies.m_MercenaryRecruitList[0] = {.iCastleID = City, .uMunpaUnique = Own, .iRequestMercenary = ToInt(part)};
        Arrives(armies);
        EXPECT_EQ(IsShown(button), part == ArmyPart::Fights);
    }
}

// The army takes him in some seconds after his application, and says nothing.
TEST_F(OlderSiegesTest, VolunteersSeeTheirArmyOnceRecruitingEnds) {
    Castle(City, Own, JustTaken, Other);
    BeOf(0);
    Schedule(Type::MainCastle, State::MercenaryRecruit);
    window->Open();
    window->ClickMainTab(ToInt(enum_CastleUIType::MercenaryVolunteer));
    Sent().Clear();
    // The change of phase alone must renew the list while the window is open, since nothing else
    // reports that the player was taken in.
    Schedule(Type::MainCastle, State::WarWait);
    ExpectSent<CP_MercenaryRecruitList>();
    Sent().Clear();
    SP_MercenaryRecruitList armies;
    armies.m_MercenaryRecruitList[0] = {
        .iCastleID = City, .uMunpaUnique = Own, .iRequestMercenary = ToInt(ArmyPart::Fights)};
    // Once the list says that he fights, the client goes on to ask for the members of the army at
    // that castle.
    Arrives(armies);
    EXPECT_EQ(int{Sent<CP_MercenaryList>().iCastleID}, City) << "its members";
}

TEST_F(OlderSiegesTest, EachSideHasItsWays) {
    constexpr uint32_t Ally = 50;
    // All three types are in the same phase, so the results differ just by castle, clan and
    // service.
    for (const Type type : {Type::MainCastle, Type::StrongPoint, Type::WorldCastle})
        Schedule(type, State::MercenaryRecruit, Now() + SiegeHours::RecruitingEnds);
    // The owner of the castles is made an ally, which matters for the rows where the player is in
    // the clan Ally. That lets him defend the city, but the fort isn't listed for him.
    Game().dicAllianceMunpaData.Set(Own, std::make_shared<MunpaData_Simple>());
    const auto ways = Templates::Make<CastleWarpUIContainer>("CastleWarpUIContainer", canvas);
    struct Case {
        int Id;
        uint32_t Clan;
        int HiredBy, Defences;
        std::string Ways; // an empty text when the castle isn't listed
    };
    // Without a clan, service decides: for the owner he defends, for the challenger he attacks,
    // and without service nothing is listed. The owner's clan itself attacks when its castle
    // counts as having no owner.
    for (const Case& now : {Case{City, Own, ArmySide::Nobody, JustTaken, "defends inside "},
                            {OfServers, Own, ArmySide::Nobody, JustTaken, "defends "},
                            {Fort, Other, ArmySide::Nobody, JustTaken, "attacks "},
                            {City, 0, ArmySide::Owner, JustTaken, "defends inside "},
                            {City, 0, ArmySide::Challenger, JustTaken, "attacks "},
                            {City, Own, ArmySide::Nobody, NoOwner, "attacks "},
                            {City, Ally, ArmySide::Nobody, JustTaken, "defends inside "},
                            {Fort, Ally, ArmySide::Nobody, JustTaken, ""},
                            {City, 0, ArmySide::Nobody, JustTaken, ""}}) {
        SCOPED_TRACE(fmt::format("{} {} {}", now.Id, now.Clan, now.HiredBy));
        BeOf(now.Clan);
        // Castles of the former case would take up rows, and the first row is the one that is read
        // below.
        Game().dic_Castle.Clear();
        Castle(now.Id, Own, now.Defences, Other).iMyMercenary = now.HiredBy;
        ways->Open();
        const auto& shown = *ways->Button_Type1_CastleWarp[0];
        // The visible buttons are joined in a fixed order, so one text checks both those that are
        // offered and those that aren't.
        std::string offered;
        if (shown.Object().ActiveSelf())
            for (const auto& [way, button] : {std::pair("defends ", shown.Button_Type1_Warp30),
                                              {"inside ", shown.Button_Type1_Warp31},
                                              {"attacks ", shown.Button_Type1_Warp32}})
                if (IsShown(button)) offered += way;
        EXPECT_EQ(offered, now.Ways);
    }
}

TEST_F(OlderSiegesTest, TheBarOfABattleTellsWhoHoldsEachTower) {
    const auto bar = Templates::Make<CastleTopUICon>("CastleTopUICon", canvas);
    // Holder and life are packed into one number for each tower. A life of 5000 is 50.0%, and 25
    // is 0.25%, which is shown as 0.3%.
    const auto tower = [](int holder, int life) {
        return SP_WorldTower_Info::Holder.Of(holder) | SP_WorldTower_Info::Life.Of(life); // life in parts of 10,000
    };
    constexpr int Defenders = 10, Nobody = 0, FifteenthTeam = 15;
    const uint32_t towers[]{tower(Defenders, 5000), tower(Nobody, 10'000), tower(FifteenthTeam, 25)};
    bar->SetTopMultiBar(towers);
    std::string text;
    for (int i = 0; i < 3; ++i)
        text += bar->Text_Multi_Explain[i]->GetText() + bar->Text_Multi_HpPer[i]->GetText() + " ";
    EXPECT_EQ(text, "방어팀50.0% 중앙탑100.0% 15팀0.3% ");
    EXPECT_FLOAT_EQ(bar->Hp_Multi_Fill[0]->FillAmount(), 0.5f);
    bar->SetTopMultiBar(std::span(towers).first(2)); // a list of two towers is ignored
}

TEST_F(OlderSiegesTest, TheBarOfABuildingTellsWhoseItIs) {
    constexpr int Signboard = 998, BattleMap = 901;
    constexpr uint32_t LastMinutes = 1200;
    const auto bar = Templates::Make<CastleTopUICon>("CastleTopUICon", canvas);
    const auto map = std::make_shared<MapInfo>();
    map->MapType = enum_MapType::CastleMap;
    // The player stands on the map where this castle is fought for, and that map must be known as
    // one of castles.
    Game().MyMapIndex = rows[0].iCastle_WarMapID = BattleMap;
    Game().mapManage->mapInfoDic.Set(BattleMap, map);
    Castle(City, Own, 1, Other);
    BeOf(Own);
    // The last argument tells whether the owner still holds the building. The player is of the
    // owner's clan, so true makes it his own and false the enemy's.
    bar->SetTopUI(City, Signboard, 40, Now() + LastMinutes, true);
    EXPECT_EQ(bar->Text_HpPer->GetText(), "40%");
    EXPECT_EQ(bar->Text_Explain->GetText(), "아군 수호탑 내구도");
    EXPECT_NE(bar->Text_MainCaslteRemainT->GetText(), "");
    // At exactly 1200 seconds the time is still shown, and at 1201 it is empty.
    bar->SetTopUI(City, Signboard, 40, Now() + LastMinutes + 1, true);
    EXPECT_EQ(bar->Text_MainCaslteRemainT->GetText(), "") << "only the last minutes count";
    bar->SetTopUI(City, Signboard, 40, 0, false);
    EXPECT_EQ(bar->Text_Explain->GetText(), "적 수호탑 내구도") << "the attackers have taken it";
    // A building without life has no bar any more.
    bar->CastleHPBar(0);
    EXPECT_FALSE(IsShown(bar));
}

TEST_F(OlderSiegesTest, ClansAreOnThePlayersSideOrOnTheOther) {
    constexpr int Map = 5;
    constexpr uint32_t Foe = 32;
    StandOnMap(Map)->MapType = enum_MapType::CastleMap;
    rows[Fort - 1].iCastle_WarMapID = Map;
    class_CastleInfo& fort = Castle(Fort, Other, JustTaken, Foe);
    // The player's clan owns this castle, but it has no say in the fight on the map where he
    // stands.
    Castle(City, Own); // on another map
    // The first number is for the fort's owner and the second for its attacker: 1 is the player's
    // side, 2 the other, and 0 neither.
    const auto sides = [] { return std::pair(GetCastleTeamType(Other), GetCastleTeamType(Foe)); };
    BeOf(Own);
    EXPECT_EQ(sides(), std::pair(0, 0)) << "he only looks on";
    BeOf(Foe);
    EXPECT_EQ(sides(), std::pair(2, 1));
    // Service and alliance now both draw the player to the owner. As a member of the attacking
    // clan he stays with it, but as a member of an outside clan he joins the owner.
    fort.iMyMercenary = ArmySide::Owner;
    Game().dicAllianceMunpaData.Set(Other, std::make_shared<MunpaData_Simple>());
    EXPECT_EQ(sides(), std::pair(2, 1)) << "his own clan comes first";
    BeOf(Own);
    EXPECT_EQ(sides(), std::pair(1, 2));
    // Away from the map of the battle nobody has a side, even though service and alliance still
    // hold.
    Game().MyMapIndex = Map + 1;
    EXPECT_EQ(sides(), std::pair(0, 0));
}
