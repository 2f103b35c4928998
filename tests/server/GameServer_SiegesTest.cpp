// Sieges as a single player sees them, with soldiers of his clan and against those of another one.
#include "CastleFighter.h"
#include "Fighter.h"
#include "protocol/Castles.h"
#include "protocol/Combat.h"

namespace {
class SiegeFighter : public Fighter {
public:
    using Fighter::Fighter;

    struct Course {
        bool IsWon = false;
        int Seconds = 0, Falls = 0;
    };
    // Goes to the castle and waits there for the next war, in which he attacks it with the Tigers or defends
    // it with the Dragons.
    bool Comes(bool attacks) {
        constexpr int Eve = 300; // seconds from the opening of the castle to its war
        this->attacks = attacks;
        Join(attacks ? Tigers : Dragons);
        server.Pass(UntilTakenInMs);
        Send(CP_CastleInfo());
        const auto untilWar = static_cast<int>(Await<SP_CastleInfo>()->_CastleInfo._ui32RemainBattleSecond);
        int untilEve = untilWar - Eve;
        if (untilEve <= 0) untilEve += static_cast<int>(CastleFighter::BetweenWars); // he waits for the war after it
        server.Pass(untilEve * 1000);
        if (!Goes()) return false;
        server.Pass((Eve + 1) * 1000);
        return true;
    }
    // Fights until the war is decided.
    Course Live() {
        constexpr int Patience = 1'000'000;
        Begin(StandsStill);
        Course course;
        for (; now < Patience && outcome == Siege_State::None; now += Tick) {
            WaitForTick();
            course.Seconds = static_cast<int>(now / 1000);
            if (fellAt) {
                ComeBackInTime();
                continue;
            }
            FightOn();
        }
        course.Falls = falls;
        course.IsWon = outcome == Siege_State::CastleTower_Broken || outcome == Siege_State::CastleDefence_Win;
        return course;
    }

protected:
    void Hear(uint16_t id, const std::string& answer) override {
        const auto tell = [&](auto note) { TellTo(note, id, answer); };
        tell(&SiegeFighter::HearOfArrival);
        tell(&SiegeFighter::HearOfDeath);
        tell(&SiegeFighter::HearOfSignboard);
        tell(&SiegeFighter::HearOfWar);
    }

private:
    // --- What he is told
    void HearOfArrival(const SP_NPCAppear& news) { kinds[news.dwFieldUnique] = news._NpcIndex; }
    void HearOfDeath(const SP_Die& news) {
        const uint32_t dead = news.dwFieldUnique_die;
        if (dead == Own.dwFieldUnique && !fellAt) {
            fellAt = now;
            ++falls;
        }
        if (SiegeRules::IsBuilding(KindOf(dead))) broken.insert(KindOf(dead));
    }
    void HearOfSignboard(const SP_CASTLE_TIMER& news) {
        holdsSignBoard = news.strGuildName.Text() == Server::Invented::TigerClan.Name;
    }
    void HearOfWar(const SP_CASTLE_UICON& news) {
        const auto state = Siege_State{int{news.iCastleType}};
        if (state == Siege_State::CastleGate_SouthBroken) broken.insert(SiegeRules::SouthGate);
        if (state == Siege_State::CastleGate_Broken_InSide) broken.insert(SiegeRules::InnerGate);
        if (state >= Siege_State::CastleTower_Broken) outcome = state;
    }

    // --- What he does
    void ComeBackInTime() { // after he has lain on the ground for a while
        constexpr int LiesMs = 10'000;
        if (now >= *fellAt + LiesMs && Goes()) fellAt.reset();
    }
    void FightOn() { // does what is best at the moment
        constexpr int LooksMs = 5000;
        constexpr int AtFront = 3; // defenders stay within so many tiles of the front
        battleground = Front();
        const bool isEscaping = CaresForHimself();
        const uint32_t foe = isEscaping ? 0 : Foe();
        if (foe != 0) return GoAndStrike(foe, std::max(2, TheWorld().Jobs.at(job).Range));
        if (!attacks && now % LooksMs == 0 && At.StepsTo(Front()) > AtFront)
            Goes(); // the gates are shut for defenders, too
        else if (attacks && !isEscaping)
            GoWhere([&](Spot at) { return at.StepsTo(Front()) <= 1; });
    }
    bool Goes() { // goes to the battle, also after a fall
        places.clear();
        marks.Clear();
        CP_CastleProcess way;
        way._i32Type = fellAt ? CastleAction::ComeBack : CastleAction::Move;
        way._i32CastleIndex = CastleFighter::MainCastle;
        way._i64Value1 = attacks ? int{CastlePlace::SouthCamp} : int{CastlePlace::WhereNeeded};
        Send(way);
        return Await<SP_CastleProcess>()->_i32Result == SUCCESS && EnterMap();
    }
    struct Building {
        int Kind;
        Spot Before; // the place where attackers stand to strike it
    };
    Building InTheWay() const { // what the attackers have to break next
        constexpr Building SouthGate{SiegeRules::SouthGate, BeforeTheSouthGate},
            InnerGate{SiegeRules::InnerGate, BeforeTheInnerGate}, SignBoard{SiegeRules::SignBoard, BeforeTheSignboard};
        if (!broken.contains(SiegeRules::SouthGate)) return SouthGate;
        return broken.contains(SiegeRules::InnerGate) ? SignBoard : InnerGate;
    }
    Spot Front() const { return InTheWay().Before; }
    // The nearest warrior of the other side; when there is none, the building that the attackers have to break.
    uint32_t Foe() const {
        constexpr int Near = 9;
        constexpr int InReach = 4; // tiles from the front to its building; other inner gates are farther away
        uint32_t nearest = 0;
        for (const auto& [id, at] : places) {
            const int kind = KindOf(id);
            const bool isFoe = attacks ? Server::IsGuard(kind) : Server::IsBesieger(kind);
            // the escort stands behind the inner gate, where attackers can't strike it before they have broken that
            const bool isBehindGate = kind == Server::EscortWarriors && !broken.contains(SiegeRules::InnerGate);
            if (isFoe && !isBehindGate && at.StepsTo(At) <= Near &&
                (nearest == 0 || at.StepsTo(At) < places.at(nearest).StepsTo(At)))
                nearest = id;
        }
        if (nearest != 0 || !attacks || holdsSignBoard) return nearest;
        for (const auto& [id, at] : places)
            if (KindOf(id) == InTheWay().Kind && at.StepsTo(Front()) <= InReach) return id;
        return 0;
    }
    int KindOf(uint32_t id) const { // 0 for players
        const auto kind = kinds.find(id);
        return kind == kinds.end() ? 0 : kind->second;
    }

    bool attacks = false;          // or else he defends the castle
    bool holdsSignBoard = false;   // the clan that he attacks for has the signboard, so he doesn't strike it
    std::optional<int64_t> fellAt; // only set while he lies on the ground
    int falls = 0;
    std::map<uint32_t, int> kinds; // of everybody whom he has seen so far; `places` has those whom he sees now
    std::set<int> broken;
    Siege_State outcome = Siege_State::None;
};

SiegeFighter::Course SiegeFor(int level, PCJob job, bool attacks) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    SiegeFighter player(server);
    EXPECT_TRUE(player.Play("장보고", job));
    player.Prepare(level);
    EXPECT_TRUE(player.Comes(attacks));
    const SiegeFighter::Course siege = player.Live();
    fmt::print("{:3} {} job {} {} after {:3} s, {} falls\n", level, attacks ? "attacks" : "defends", ToInt(job),
               siege.IsWon ? "wins " : "loses", siege.Seconds, siege.Falls);
    return siege;
}
} // namespace

TEST(GameServer, ASingleSoldierCanWinASiegeOnEitherSide) {
    constexpr int Bearable = 3; // falls
    for (const bool attacks : {true, false})
        for (const auto& [level, job] : {std::pair(100, PCJob::Monk), {140, PCJob::SwordsMan}}) {
            const SiegeFighter::Course siege = SiegeFor(level, job, attacks);
            EXPECT_TRUE(siege.IsWon);
            EXPECT_LE(siege.Falls, Bearable);
        }
}
