/*
 * Writes the two texts of a line in a list of chances. The functions that take numbers build the
 * name of the stat or piece, turn the chance from millionths into a percentage, and end in the Set
 * that takes two finished texts. OutcomeOf finds the grade and name of a piece, through Drawn for
 * the kinds in its map and from two tables for tablets and zodiac stones.
 */
#include "ui/draws/Listitem_Probablity.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/enums/Shops.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeCollectionInfo.h"
#include "tables/growth/TextData_ZodiacStoneInfo.h"
#include "tables/shops/TextData_GachaRateInfo.h"
#include "ui/draws/Drawn.h"

COMPONENT(Listitem_Probablity, ListItem, FIELDS(Text_Ablilty, Text_Probablity), ACTIONS())

std::optional<Outcome> OutcomeOf(GachaRateType kind, int index, bool isBound) {
    // Translates the kinds of the chance tables into those that Drawn knows; PET, for instance, is
    // SUHO there. The map is built once, at the first call.
    static const std::map<GachaRateType, GachaType> drawn{{GachaRateType::ITEM, GachaType::ITEM},
                                                          {GachaRateType::PET, GachaType::SUHO},
                                                          {GachaRateType::TRANSFORM, GachaType::TRANSFORM},
                                                          {GachaRateType::GEM, GachaType::GEM},
                                                          {GachaRateType::EMBLEM, GachaType::Emblem}};
    if (const auto like = drawn.find(kind); like != drawn.end()) {
        const std::optional<Drawn> one = Drawn::Of(like->second, index, isBound);
        // A kind from the map ends here even if its piece is missing, so the tables below are not
        // asked for it.
        return one ? std::optional(Outcome{one->Grade, one->Name}) : std::nullopt;
    }
    // For tablets, the chances name the row of a collection. For zodiac stones, they never mean the older eight stones.
    if (kind == GachaRateType::MAPAE)
        if (const auto* row =
                TextDataHolder::GetTextData_MapaeCollectionInfo().m_dicTextData_MapaeCollectionInfo.Get(index))
            return Outcome{row->iMapaeCollection_Rank, row->strMapaeCollection_Name};
    if (kind == GachaRateType::EIGHTSTONE)
        if (const auto* row = TextDataHolder::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo.Get(index))
            return Outcome{row->iGrade, row->strZodiacName};
    // Reached by kinds that have no source here and by tablets or stones whose index is not in the
    // table; the caller can't tell these cases apart.
    return std::nullopt;
}

std::string ChanceOfDraw(int millionths, Decimals decimals) {
    // 1e6 makes this a division of floating-point numbers: 12500 gives 0.0125, which is 1.25
    // percent. With whole numbers, any chance below certainty would become 0.
    return ChanceText(millionths / 1e6, decimals);
}
void Listitem_Probablity::Set(const std::string& abilityStr, const std::string& probStr) {
    Text_Ablilty->SetText(abilityStr);
    Text_Probablity->SetText(probStr);
}
void Listitem_Probablity::Set(const std::string& abilityStr, int probability) {
    // Sets only Most, while the default of ChanceOfDraw sets All as well, so the decimals here can
    // differ from those of SetFortune and SetOutcome.
    Set(abilityStr, ChanceOfDraw(probability, {.Most = 4}));
}
void Listitem_Probablity::SetRange(int statIndex, int minStat, int maxStat, int probablity) {
    const auto [name, unit] = NameAndUnit(statIndex);
    // The unit stands once, behind the whole range, so both bounds are written as plain numbers.
    Set(fmt::format("{} ({}{})", name,
                    FromToText(StatNumber(minStat, StatDigits::Plain), StatNumber(maxStat, StatDigits::Plain)), unit),
        probablity);
}
void Listitem_Probablity::Set(int statIndex, int value, int probablity) {
    const auto [name, unit] = NameAndUnit(statIndex);
    Set(StatLine(name, StatAmount(value, unit)), probablity);
}
void Listitem_Probablity::Set(int statIndex, int value, int probablity, const std::string& effName) {
    Set(statIndex, value, probablity);
    const enum_TextColor colour = TextColours::OfOption(effName, TextColours::OptionsIn::Chances);
    // The colour is set on both labels themselves and stays until another is set; the other
    // functions here leave it alone.
    for (const Ref<Text>& label : {Text_Ablilty, Text_Probablity}) TextColours::SetTextColor(colour, label);
}
void Listitem_Probablity::SetFortune(int statIndex, int value, int probablity) {
    const auto [name, unit] = NameAndUnit(statIndex);
    Set(StatLine(name, StatAmount(value, unit)), ChanceOfDraw(probablity));
}
void Listitem_Probablity::SetOutcome(GachaRateType kind, int index, int probability, bool isBound) {
    // Only the name carries the grade's colour, inside its text; the chance keeps the colour of
    // its label.
    if (const std::optional<Outcome> outcome = OutcomeOf(kind, index, isBound))
        Set(InGradeColor(outcome->Grade, outcome->Name), ChanceOfDraw(probability));
}
