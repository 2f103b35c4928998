/*
 * Turns an effect's kind and value into text. The translated template for the kind contains a
 * place for the value, which decides the format: EffectText fills it in, while EffectValueText
 * returns just the formatted value.
 */
#include "tables/combat/EffectTexts.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "game/Localization.h"
#include "game/texts/CountTexts.h"

static std::string TextOfKind(Skill_Option_Harvolen kind) {
    return Localization::Translate(fmt::format("UI.Buff.Tap.Effect.{}", ToInt(kind)));
}
// The places that a text can have for the value, and how it is written there.
static constexpr std::pair<std::string_view, const char*> valuePlaces[]{{"%d", "N2"}, {"%f", "P2"}};

std::string EffectText(Skill_Option_Harvolen kind, double value) {
    return EffectText(kind, value, value);
}
std::string EffectText(Skill_Option_Harvolen kind, double before, double value) {
    std::string text = TextOfKind(kind);
    // Both places are tried, so a template that has both gets the value in each format.
    for (const auto& [place, format] : valuePlaces)
        if (Contains(text, place))
            text = ReplaceAll(text, place, BeforeAndAfter(FormatNumber(before, format), FormatNumber(value, format)));
    return text;
}
std::string EffectValueText(Skill_Option_Harvolen kind, double value) {
    const std::string text = TextOfKind(kind);
    for (const auto& [place, format] : valuePlaces) {
        const size_t at = text.find(place);
        if (at == std::string::npos) continue;
        // A percent sign after the place belongs to the value: with "%d%", 20 becomes "20.00%" and
        // then "20%".
        const bool isPercent = text.substr(at + place.size()).starts_with('%'); // "%d%"
        return WithoutEmptyDecimals(FormatNumber(value, format) + (isPercent ? "%" : ""));
    }
    // A template without a place has no value to show.
    return "";
}
