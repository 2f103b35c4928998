// Healers fill a player's life and energy. Each healing costs more than the one before, as the client's table
// NPCFunctionInfo says.
#include "protocol/Quests.h"
#include "protocol/enums/Interface.h"
#include "server/Mornings.h"
#include "server/Table.h"

#include <map>
#include <optional>

namespace Server {

namespace {
struct Healings {
    static constexpr Lasts Kept = Lasts::Today; // the next day the first healing is cheap again
    std::map<int, int> Uses;                    // how often he was healed today, by the healers' "group" in the table
};

const Table::Row* StepOf(GameServer& server, const Healings& own, int npc) {
    for (const Table::Row& row : server.world.ClientTable("NPCFunctionInfo").Rows()) {
        if (row.Int("npc") != npc) continue;
        const auto uses = own.Uses.find(row.Int("group"));
        const int next = (uses == own.Uses.end() ? 0 : uses->second) + 1;
        if (row.Int("fromUse") <= next && next <= row.Int("toUse")) return &row;
    }
    return nullptr;
}

std::optional<Currency> CurrencyOf(const Table::Row& step) { // none for money that can't be paid here, such as mileage
    switch (enum_CoinType{step.Int("currency")}) {
    case enum_CoinType::Coin: return Currency::Coins;
    case enum_CoinType::Pay_Dia: return Currency::Diamonds;
    default: return std::nullopt;
    }
}

void Heal(GameServer& server, Session& session, const CP_FUNCTIONAL_NPC& request) {
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    Healings& own = hero.Of<Healings>();
    const int npc = static_cast<int>(request._uiNpcIndex);
    const bool canHelp = player.IsAlive() && server.FieldOf(session).IsNear(player, npc); // they raise no fallen ones
    const Table::Row* step = canHelp ? StepOf(server, own, npc) : nullptr;
    SP_FUNCTIONAL_NPC answer;
    answer._uiNpcIndex = request._uiNpcIndex;
    answer._uiResult = ENUM_ALL_ERROR_FAILED;
    if (step) {
        answer._uiGroupNum = static_cast<uint32_t>(step->Int("group"));
        answer._uiRecoveryCnt = static_cast<uint32_t>(own.Uses[step->Int("group")]);
    }
    const std::optional<Currency> currency = step ? CurrencyOf(*step) : std::nullopt;
    if (currency && Pay(player, *currency, step->Int("price"))) {
        answer._uiRecoveryCnt = static_cast<uint32_t>(++own.Uses[step->Int("group")]);
        answer._uiResult = SUCCESS;
        const HeroStats stats = hero.Stats(server.world);
        hero.Restore(server.world, stats.MaxHp, stats.MaxMp);
        SendHealth(player);
    }
    session.Send(answer);
}

void TellUses(GameServer&, Session& session, const CP_FUNCTIONAL_COUNT_REFRESH&) {
    SP_FUNCTIONAL_COUNT counts;
    for (const auto& [group, uses] : session.Playing->Self->Of<Healings>().Uses)
        counts._uiRecoveryCnt[group] = static_cast<uint32_t>(uses);
    session.Send(counts);
}

const Answers<Heal> healing(Stage::Playing);
// The client asks only while it loads a map; a new day is told by the greeting below.
const Answers<TellUses> uses(Stage::Loading);
const DailyGreeting greetingOfHealers([](GameServer& server, Session& session) { TellUses(server, session, {}); });
} // namespace

} // namespace Server
