/*
 * Adds up the damage that other players do to the player, and at his death saves it with the other
 * losses as JSON in the preferences. Suffer() fills a table in memory, which Keep() reads and then
 * empties. Of() finds a saved note by the time of death, which is its key.
 */
#include "game/records/DeathNotes.h"

#include "engine/Clock.h"
#include "engine/Json.h"
#include "engine/Numbers.h"
#include "engine/Preferences.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "protocol/Combat.h"
#include "protocol/Limits.h"
#include "protocol/PackedDetails.h"

// Each character has notes of its own, even on the same device.
static std::string DeathsKey() {
    return fmt::format("KillingBook_Deaths_{}", Game()._PlayData->CharUnique);
}

// Damage from another player in one fight. A fight is over when he hasn't struck for a minute.
struct SufferedFight {
    int Damage = 0;
    float Last = 0; // real time of the last blow
};
static Dictionary<uint32_t, SufferedFight> sufferedFights; // by the id of the other player

void DeathNote::Suffer(uint32_t from, uint32_t damage) {
    constexpr float Seconds_Over = 60;
    SufferedFight& fight = sufferedFights.Ensure(from);
    // Blows at 10 s and 65 s add up, but one at 130 s starts again from 0, since 65 + 60 < 130.
    if (Clock::RealTime() > fight.Last + Seconds_Over) fight.Damage = 0;
    fight.Damage += DamageDetail::Amount.In(damage);
    fight.Last = Clock::RealTime();
}

void DeathNote::Keep(const SP_DeadInfos& death) {
    constexpr size_t Most = Limits::Fights; // the book shows a note only beside its fight
    std::vector<std::pair<std::string, Json>> items;
    for (const RestoreItem& lost : death.restoreItem)
        if (const ItemInfo_New& item = lost.ItemInfo; item.iIndex != 0)
            items.emplace_back(std::to_string(item.iIndex), ItemLiveData_New(item).reinforcement);
    const std::string now = std::to_string(uint32_t{death.uDeadTime});
    std::vector<std::pair<std::string, Json>> notes{
        {now, Json::Object({{"exp", int{death.iLossExp}},
                            {"damage", sufferedFights.Get(death.uKillUnique).Damage},
                            {"said", death.strKillMsg.Text()},
                            {"items", Json::Object(items)}})}};
    // Only after the damage was read above; the next death counts from 0 for every opponent.
    sufferedFights.Clear();
    const Json before = Json::Parse(Preferences().GetText(DeathsKey()));
    // The new note is already in, so the limit can only push out earlier ones. If the same death
    // is told twice, its note is replaced.
    for (const std::string& time : before.Names())
        if (notes.size() < Most && time != now) notes.emplace_back(time, before[time]);
    Preferences().SetText(DeathsKey(), Json::Object(notes).Write());
}

std::optional<DeathNote> DeathNote::Of(uint32_t deadTime) {
    const Json note = Json::Parse(Preferences().GetText(DeathsKey()))[std::to_string(deadTime)];
    if (!note.IsObject()) return {};
    DeathNote found{note["exp"].Int(), note["damage"].Int(), note["said"].Text(), {}};
    for (const std::string& item : note["items"].Names())
        found.LossItem.Set(ParseNumberOr(item, 0), note["items"][item].Int());
    return found;
}
