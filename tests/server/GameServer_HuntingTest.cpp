// What hunting brings on the grounds of all levels: to a player who only strikes, as automatic hunting does, and to one
// who watches what his prey is about to do and reacts.
#include "BossFights.h"
#include "Curve.h"
#include "server/Table.h"

namespace {
struct Haul {
    double Minutes = 0, Coins = 0, Exp = 0;
    int Felled = 0;            // common prey
    int Visitors = 0, Met = 0; // visitors of the ground whom he has felled, and all whom he has met
    double CoinsAMinute() const { return Coins / Minutes; }
    double ExpAMinute() const { return Exp / Minutes; }
};

class Hunter : public Fighter {
public:
    explicit Hunter(Server::StandIn& server) : Fighter(server) {
        for (const Server::Table::Row& row : TheWorld().OwnTable("encounters").Rows()) visitors.insert(row.Int("npc"));
    }

    Haul HuntAround(Spot middle, int minutes, Manner manner) {
        // In ms: the longest fights with prey and with a visitor, and how long he waits when nobody is there.
        constexpr int Prey = 60'000, Visitor = 150'000, Pause = 500;
        constexpr int MostHarm = 25; // percent of his life that a blow of common prey may take
        haul = {};
        Listen();
        const int64_t before = KnownCoins();
        int64_t spent = 0;
        while (spent < int64_t{minutes} * MinuteMs) {
            const uint32_t foe = Chosen(manner);
            if (foe == 0) {
                server.Pass(Pause);
                spent += Pause;
                Listen();
                StepWhere([&](Spot at) { return at.StepsTo(middle) <= 2; });
                continue;
            }
            const Server::NpcKind& npc = *KindOf(foe);
            const bool isVisitor = IsVisitor(npc);
            const bool isWon = FightOne(foe, places[foe], manner, isVisitor ? Visitor : Prey).IsWon;
            EXPECT_FALSE(hasFallen) << "to " << npc.Name;
            if (hasFallen) break;
            spent += now; // the time that this fight took
            places.erase(foe);
            haul.Felled += isWon && !isVisitor;
            haul.Visitors += isWon && isVisitor;
            haul.Met += isVisitor;
        }
        EXPECT_LE(hardest, MostHarm) << "of his life, by common prey";
        haul.Minutes = static_cast<double>(spent) / MinuteMs;
        haul.Coins = static_cast<double>(KnownCoins() - before);
        return haul;
    }

private:
    // The kind of somebody whom he sees; null when he hasn't been told yet.
    const Server::NpcKind* KindOf(uint32_t id) const {
        const auto kind = kinds.find(id);
        return kind == kinds.end() ? nullptr : &TheWorld().Npcs.at(kind->second);
    }
    bool IsVisitor(const Server::NpcKind& npc) const { return visitors.contains(npc.Index); }
    bool IsPrey(const Server::NpcKind& npc) const { return !IsVisitor(npc) && !npc.IsBoss; }
    // Who steps aside hunts by hand. He first fights visitors of the ground, whom automatic hunting leaves alone.
    // Without any he takes the nearest prey that strikes back.
    uint32_t Chosen(Manner manner) const {
        constexpr int Far = 14; // tiles
        uint32_t best = 0;
        int least = Far;
        for (const auto& [id, at] : places) {
            const Server::NpcKind* npc = KindOf(id);
            if (!npc || !npc->IsMonster || npc->IsBoss) continue;
            if (manner == StepsAside && IsVisitor(*npc)) return id;
            if (IsVisitor(*npc) || npc->Attack == 0 || at.StepsTo(At) >= least) continue;
            best = id;
            least = at.StepsTo(At);
        }
        return best;
    }

    void Hear(uint16_t id, const std::string& answer) override {
        // A boss is looked for at its place when blows are refused. For lost prey that isn't worth the time, so the
        // fight ends.
        constexpr int NobodyThere = 3; // refusals in a row
        isOver |= refusals >= NobodyThere;
        if (id == SP_NPCAppear::ProtocolId) {
            const auto news = As<SP_NPCAppear>(answer);
            kinds[news.dwFieldUnique] = news._NpcIndex;
        }
        if (id == SP_Die::ProtocolId) hasFallen |= As<SP_Die>(answer).dwFieldUnique_die == Own.dwFieldUnique;
        if (id == SP_Attack::ProtocolId) HearOfBlow(As<SP_Attack>(answer));
        if (id == SP_Exp::ProtocolId) HearOfExp(As<SP_Exp>(answer).iCurExp);
    }
    void HearOfBlow(const SP_Attack& blow) {
        const Server::NpcKind* by = KindOf(blow.dwFieldUnique);
        if (blow.dwFieldUnique_Target != Own.dwFieldUnique || !by || !IsPrey(*by) || mostLife == 0) return;
        hardest = std::max(hardest, static_cast<int>(blow._ui32Damage[0]) * 100 / mostLife);
    }
    void HearOfExp(int64_t exp) { // it begins anew with each level
        if (lastExp && exp > *lastExp) haul.Exp += static_cast<double>(exp - *lastExp);
        lastExp = exp;
    }

    std::set<int> visitors;
    std::map<uint32_t, int> kinds;
    std::optional<int64_t> lastExp;
    bool hasFallen = false;
    int hardest = 0; // the hardest blow that he has taken from his prey, in percent of his life
    Haul haul;
};

Haul HuntOn(int map, PCJob job, Manner manner) {
    constexpr int Minutes = 12;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Hunter player(server);
    EXPECT_TRUE(player.Play("장보고", job));
    const Server::MapKind& ground = TheWorld().Maps.at(map);
    const Server::Place& prey = QuietPlaceOn(ground);
    const int level = TheWorld().Npcs.at(prey.Npc).Level;
    player.SkipDays(2); // to a Saturday: its guest is worth no more than those who come on any day
    player.Prepare(std::min(LevelOfFighters(level), TheWorld().MaxLevel() - 1)); // the last level gains no experience
    EXPECT_TRUE(player.GoTo(map, prey.At));
    const Haul haul = player.HuntAround(prey.At, Minutes, manner);
    fmt::print(
        "{:3} {:12} job {} {:10} {:3} felled, {} of {} visitors, {:8.0f} coins and {:9.0f} experience a minute\n",
        level, ground.Name, ToInt(job), manner == StepsAside ? "by hand" : "by itself", haul.Felled, haul.Visitors,
        haul.Met, haul.CoinsAMinute(), haul.ExpAMinute());
    return haul;
}
} // namespace

// How many times as much as watching hunting by hand brings, as docs/curve.md tells its readers: this test keeps the
// page true.
static double TimesByHand() {
    for (const auto& [deed, row] : Server::PageOf("deed"))
        if (deed == "hunting by hand") return row.at("coins") / row.at("minutes");
    return 0;
}
TEST(GameServer, HuntingByHandPaysBetterThanWatching) {
    const double told = TimesByHand();
    ASSERT_GT(told, 0);
    std::vector<double> coins, exp; // how many times as much hunting by hand brings
    int met = 0;
    // Maps of grounds from the first levels to the last ones. Each is tried by another class.
    const std::map<int, PCJob> grounds{{301, PCJob::SwordsMan}, {481, PCJob::Archer}, {484, PCJob::Magician},
                                       {488, PCJob::Monk},      {491, PCJob::Doctor}, {494, PCJob::Fighter}};
    for (const auto& [map, job] : grounds) {
        const Haul watched = HuntOn(map, job, StandsStill), fought = HuntOn(map, job, StepsAside);
        coins.push_back(fought.CoinsAMinute() / watched.CoinsAMinute());
        exp.push_back(fought.ExpAMinute() / watched.ExpAMinute());
        met += fought.Met;
    }
    const auto middle = [](std::vector<double>& all) { // the median: a golden goblin on one ground doesn't change it
        std::ranges::sort(all);
        return (all[all.size() / 2 - 1] + all[all.size() / 2]) / 2;
    };
    const double moreCoins = middle(coins), moreExp = middle(exp);
    fmt::print("by hand: {:.2f} times the coins, {:.2f} times the experience\n", moreCoins, moreExp);
    constexpr double Luck = 0.35; // how far the result of a single run may be off
    EXPECT_NEAR(moreCoins, told, Luck);
    EXPECT_NEAR(moreExp, told, Luck);
    EXPECT_GE(met, 2 * static_cast<int>(grounds.size())) << "somebody comes every few minutes";
}
