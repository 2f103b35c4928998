/*
 * Decides which lasting effects the character has now and turns each kind into text. One table,
 * lastingEffects, ties a kind to a test, a text function and, where the dots follow another rule,
 * a second test. Active and IsAnyHeld run those tests, and Describe picks the text. The functions
 * keep no results of their own: they read the game's records and the text tables anew on each
 * call, so the answer is as fresh as those. Skills stand outside the table and reach the dots
 * through ComesFromAnySkill.
 */
#include "ui/buffs/AdditionalEffects.h"

#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/ClanBuffs.h"
#include "game/records/EventRecords.h"
#include "game/records/Skills.h"
#include "protocol/Clans.h"
#include "protocol/EventValues.h"
#include "protocol/Limits.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_RecordPiece.h"
#include "tables/combat/TextData_AddEffectInfo.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/growth/TextData_MapaeCollectionInfo.h"
#include "ui/books/StatSums.h"
#include "ui/buffs/EffectSources.h"
#include "ui/clans/Armories.h"
#include "ui/framework/CountDown.h"

using enum enum_AddEffectType;

namespace {
// An empty container gives false, just like one with nothing but zeros.
template <typename Entries>
bool HasOtherThanZero(const Entries& entries) {
    return std::any_of(entries.begin(), entries.end(), [](const auto& entry) { return entry != 0; });
}

// Needs both the running event and a bonus whose hours include the present one. The dots ask only
// for the event, so they can be lit at an hour when the window doesn't list this kind.
bool IsTodaysBuffOn() {
    const auto& buffs = Game().list_Event_Buff;
    return Game().dic_Event.Contains(enum_EventData::TodaysBuff) &&
           std::any_of(buffs.begin(), buffs.end(),
                       [](const auto& buff) { return AdditionalEffects::HoldsNow({*buff}); });
}

// Testing the first condition is enough as long as the conditions rise from step to step: whoever
// meets a later one has met the first, too.
bool HasTabletCollection() {
    const auto& rows = TextDataHolder::GetTextData_MapaeCollectionInfo().m_dicTextData_MapaeCollectionInfo;
    for (const auto& [index, count] : Game().dicMapae_CollectionData)
        if (const _TextData_MapaeCollectionInfo* row = rows.Get(index);
            row && count >= row->iMapaeCollection_Condition[0])
            return true;
    return false;
}

// Looks at the main switch and the levels, but not at the switches of single fires, which
// OfSoulFires tests. So this kind can be listed with an empty sum.
bool HasSoulFire() {
    const PlayData& own = *Game()._PlayData;
    return own._SoulFireOn &&
           std::any_of(own._SoulFireList.begin(), own._SoulFireList.end(), [](int level) { return level > 0; });
}

bool HasClanArmory() {
    for (int i = 0; i < Armories::Known().Count(); ++i)
        if (Armories::IsOpened(i)) return true;
    return false;
}

bool HasRecord() {
    return !TextDataHolder::GetTextData_RecordPieceInfo().dic_RecordAbilitys.Empty();
}

// Turns a function that gives sums into one that gives text. As Sum is a template argument,
// LinesOf<OfClan> is a plain function whose address fits LastingEffect::Text.
template <AdditionalEffects::Totals (*Sum)()>
std::string LinesOf() {
    return StatSumLines(Sum());
}

// Stands in LightsDots for kinds that must not light the dots. A null pointer there would mean the
// opposite: IsThere would decide.
bool Never() {
    return false;
}

// A kind without a row in this table is neither listed nor able to light the dots, whatever the
// character has.
bool IsInTable(enum_AddEffectType type) {
    return TextDataHolder::GetTextData_AddEffectInfo().m_dicTextData_AddEffectInfo.Contains(ToInt(type));
}
} // namespace

namespace AdditionalEffects {

// EndsAt of 0 means that the buff has no end. A buff without an entry in _Dic_MunpaBuffActive
// counts as switched on because of the default 1; only an entry of 0 switches it off.
bool IsClanBuffOn(const BangpaBuffInfo& buff) {
    const bool hasEnded = buff.EndsAt != 0 && CountDown::IsOver(buff.EndsAt);
    return !hasEnded && Game()._Dic_MunpaBuffActive.Get(buff.iIndex, 1) != 0;
}
// Stricter than IsClanBuffOn: without the default 1, a buff whose switch isn't known yet doesn't
// light the dots.
static bool IsAnyClanBuffKnownToWork() {
    return std::ranges::any_of(Game().dicMunpaBuff.Values(), [](const auto& buff) {
        return Game()._Dic_MunpaBuffActive.Get(buff->iIndex) != 0 && IsClanBuffOn(*buff);
    });
}
// The end hour is excluded: from 18 to 20 holds at 18 and 19, but no longer at 20. FromHour must
// be below ToHour, or no hour fits.
bool HoldsNow(const BonusOfToday& bonus) {
    const uint32_t hour = Limits::HourAt(Game().GetTImestampNowRealTime());
    return hour >= bonus.FromHour && hour < bonus.ToHour;
}

// All kinds, in the order in which the buff window lists them.
static const struct LastingEffect {
    // Must be unique in the table, since Describe takes the first match.
    enum_AddEffectType Type;
    bool (*IsThere)(); // whether the window lists it
    std::string (*Text)();
    // Whether it lights the dots on the bar of buffs, for kinds that don't simply do so while they are listed: some
    // need less for it. Others never do it: who has come so far has had something before that lights them.
    bool (*LightsDots)() = nullptr;
} lastingEffects[]{
    {MunpaBuff, [] { return !OfClan().Empty(); }, LinesOf<OfClan>, IsAnyClanBuffKnownToWork},
    {EventBuff, IsTodaysBuffOn, DescribeToday, [] { return Game().dic_Event.Contains(enum_EventData::TodaysBuff); }},
    {ItemDogamBuff, [] { return !OfItemBook().Empty(); }, LinesOf<OfItemBook>},
    {ItemCollectionBuff, [] { return !Game().listSuJibAttain.Empty(); }, LinesOf<OfItemCollections>},
    {TransformCollectionBuff, [] { return !Game().listTransform_SuJibAttain.Empty(); },
     LinesOf<OfTransformCollections>},
    {SinsuCollectionBuff, [] { return !Game().listSinSu_SuJibAttain.Empty(); }, LinesOf<OfGuardianCollections>},
    {MapaeBuff, [] { return HasOtherThanZero(Game().listMapae_RegistData); }, LinesOf<OfTablets>,
     [] { return !Game().dicMapae_HoldData.Empty(); }},
    {MapaeCollectionBuff, HasTabletCollection, LinesOf<OfTabletCollections>},
    {ZodiacBuff, [] { return HasOtherThanZero(Game().List_Zodiac_RegistData); }, LinesOf<OfZodiacStones>, Never},
    {GemBuff, [] { return !DescribeGems().empty(); }, DescribeGems, Never},
    {RelicBuff, [] { return !Game().dicRelicParts_HoldData.Empty(); }, LinesOf<OfRelics>},
    {SoulfireBuff, HasSoulFire, LinesOf<OfSoulFires>},
    {FortuneBuff, [] { return Game()._bFortuneConfirm; }, LinesOf<OfFortune>},
    {RecordBuff, HasRecord, LinesOf<OfRecords>, Never},
    {ZodiacSoltBuff, [] { return HasOtherThanZero(Game().Zodiac_SlotData); }, LinesOf<OfZodiacSlots>, Never},
    {GuildArmoryBuff, HasClanArmory, DescribeClanArmory, Never},
    {MeditationBUff, [] { return HasOtherThanZero(Game().Dic_MeditationStep.Values()); }, LinesOf<OfMeditation>, Never},
};

// Keeps the order of the table, so moving a row there moves it in the window.
List<enum_AddEffectType> Active() {
    List<enum_AddEffectType> active;
    for (const LastingEffect& effect : lastingEffects)
        if (IsInTable(effect.Type) && effect.IsThere()) active.Add(effect.Type);
    return active;
}
// Doesn't ask whether the character has the effect; callers take the kinds from Active for that. A
// kind that isn't in the table gives an empty text.
std::string Describe(enum_AddEffectType type) {
    const auto* effect = std::ranges::find(lastingEffects, type, &LastingEffect::Type);
    return effect != std::end(lastingEffects) ? effect->Text() : "";
}

// For example, a tablet that is held but not placed lights the dots through the second test of
// MapaeBuff, though the window doesn't list that kind yet.
bool IsAnyHeld() {
    const auto lightsDots = [](const LastingEffect& effect) {
        return IsInTable(effect.Type) && (effect.LightsDots ? effect.LightsDots() : effect.IsThere());
    };
    return ComesFromAnySkill() || std::ranges::any_of(lastingEffects, lightsDots);
}

// Either of two ways is enough: a passive skill with points, where level 0 with 1 added level
// counts, or a skill of whatever type with a proficiency of at least 1. A skill without a row in
// the table doesn't count.
bool ComesFrom(const SkillData& skill) {
    const _TextData_SKillInfo_New* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill.iSkillIndex);
    const bool isRaised = skill.iSkillLevel + skill.iSkillAddLevel > 0; // a skill without points has no effect yet
    return row && ((row->_SkillDetailType == SkillType_New::Passive && isRaised) || skill.iSkillProficiencyLevel >= 1);
}
bool ComesFromAnySkill() {
    for (const auto& [index, skill] : Game().holdSkill)
        if (ComesFrom(*skill)) return true;
    return false;
}

} // namespace AdditionalEffects
