// Presets of equipment. Each also has its own quick slots, zodiac stones and pages of fortunes. Everybody has two
// presets, and a third one is for sale.
#include "server/items/Presets.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "server/Feature.h"
#include "server/field/Looks.h"
#include "server/growth/Fortunes.h"
#include "server/growth/ZodiacStones.h"

namespace Server {

namespace {
// What comes back with a preset, apart from its equipment (Hero::Worn) and fortunes (growth/Fortunes.cpp).
struct Preset {
    bool WasUsed = false; // a preset that is used for the first time begins as a copy of the one before
    decltype(Hero::QuickSlots) QuickSlots{};
    StonesInUse Stones{};
};
struct Presets {
    int Count = 2; // how many presets the player has
    std::array<Preset, Hero::Sets> All;
};

void Choose(GameServer& server, Session& session, const CP_USER_PRESET& request) {
    const int why = WhyNotUsePreset(server, session, request.i32PresetNumber);
    if (why != SUCCESS) return server.Refuse(session, why);
    if (session.Playing->Self->Of<Looks>().Mount != 0) {
        SP_USER_PRESET refusal;
        refusal.padding = ENUM_ALL_ERROR_RIDE_PRESET_IMPOSSIBLE; // the record has no field for a result
        return session.Send(refusal);
    }
    UsePreset(server, session, request.i32PresetNumber);
}

void Open(GameServer&, Session& session, const CP_USER_PRESET_OPEN&) {
    int& count = session.Playing->Self->Of<Presets>().Count;
    SP_USER_PRESET_OPEN answer;
    if (count >= Hero::Sets)
        answer.i32Reset = ENUM_ALL_ERROR_PRESET_OPEN_COUNT_ERROR;
    else if (!Pay(*session.Playing, Currency::Diamonds, CP_USER_PRESET_OPEN::Price))
        answer.i32Reset = ENUM_ALL_ERROR_PRESET_OPEN_GOLD_ERROR;
    else
        ++count;
    answer.i32PresetCount = count;
    session.Send(answer);
}

const OwnPart number([](Hero& hero, const World&, SP_MyCharacterInfo_New& to) {
    to.i32PresetCount = hero.Of<Presets>().Count;
});
const Answers<Choose, Open> requestsOfPresets(Stage::Playing);
} // namespace

bool HasPreset(Session& session, int set) {
    return set >= 0 && set < session.Playing->Self->Of<Presets>().Count;
}
int WhyNotUsePreset(const GameServer& server, Session& session, int set) {
    if (IsStunned(*session.Playing, server.world)) return ENUM_ALL_ERROR_MOVE_TILE_MOVE_DEBUFF;
    return HasPreset(session, set) ? SUCCESS : ENUM_ALL_ERROR_PRESET_NUMBER_ERROR;
}

// Puts on the equipment of the preset before, for a preset that is used for the first time. Otherwise the character
// would stand there without any.
static void PutOn(const GameServer& server, Session& session, const std::array<uint64_t, Hero::Positions>& clothes) {
    Hero& hero = *session.Playing->Self;
    auto& worn = hero.Worn[static_cast<size_t>(hero.Set)];
    for (size_t place = 0; place < clothes.size(); place++) {
        if (clothes[place] == 0 || worn[place] != 0) continue;
        worn[place] = clothes[place];
        SP_myEquip news;
        news.iEquipPos = static_cast<int>(place);
        news.u64ItemUnique = clothes[place];
        news.balanceInfo = hero.Balance(server.world);
        session.Send(news);
    }
}

void UsePreset(GameServer& server, Session& session, int set) {
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    const int hp = hero.Hp, mp = hero.Mp;
    auto& all = hero.Of<Presets>().All;
    all.at(static_cast<size_t>(hero.Set)) = {true, hero.QuickSlots, StonesOf(hero)};
    const auto worn = hero.Worn[static_cast<size_t>(hero.Set)];
    hero.Set = set;
    const Preset& next = all.at(static_cast<size_t>(set));
    if (next.WasUsed) {
        hero.QuickSlots = next.QuickSlots;
        hero.ClearQuickSlots(); // removes skills of another class, if the character has changed it
        UseStones(server, session, next.Stones);
    }
    SP_USER_PRESET news;
    news.i32PresetNumber = set;
    for (size_t i = 0; i < hero.QuickSlots.size(); i++) {
        const QuickSlot& slot = hero.QuickSlots[i];
        news.myQuickSlot[static_cast<int64_t>(i)] = {slot.Item, slot.IsAuto, slot.Index, slot.Type};
    }
    const StonesInUse stones = StonesOf(hero);
    std::copy_n(stones.begin(), news.EquipZodiacStone.Count(), news.EquipZodiacStone.begin());
    news.BonusZodiacStone = stones.back();
    session.Send(news);
    if (!next.WasUsed) PutOn(server, session, worn);
    SendStats(player, server.world);
    ChangeFortunesWithSet(server, session);
    // A preset can raise the highest life and magic, but changing presets never heals.
    hero.Hp = std::min(hero.Hp, hp);
    hero.Mp = std::min(hero.Mp, mp);
    LimitHealth(player, server.world);
}

} // namespace Server
