#include "tables/combat/EffectTexts.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "game/Localization.h"
#include "game/texts/CountTexts.h"
#include "protocol/enums/Combat.h"

namespace {
// By what the value of a formula is divided to be shown. Kinds without a row are shown as they are.
struct EffectUnit {
    Skill_Option_Harvolen Kind;
    double OfSkills, OfBuffs, OfBuffsBesides;
};
constexpr EffectUnit effectUnits[]{{Skill_Option_Harvolen::ATTACK_CONTINUOUS, 10000, 10000, 1},
                                   {EffectKind::HurtsOtherMonsters, 10000, 10000, 10000},
                                   {EffectKind::MoreExperience, 100, 100, 100},
                                   {EffectKind::MoreCoins, 100, 100, 100},
                                   {EffectKind::DropChance, 1, 100, 100},
                                   // No skill or buff has these so far.
                                   {Skill_Option_Harvolen{66}, 100, 100, 100},
                                   {Skill_Option_Harvolen{96}, 10000, 10000, 10000}};
} // namespace

double ShownValue(Skill_Option_Harvolen kind, double value, EffectOwner owner) {
    const auto* unit = std::ranges::find(effectUnits, kind, &EffectUnit::Kind);
    if (unit == std::end(effectUnits)) return value;
    switch (owner) {
    case EffectOwner::Skill: return value / unit->OfSkills;
    case EffectOwner::Buff: return value / unit->OfBuffs;
    case EffectOwner::BuffBesides: return value / unit->OfBuffsBesides;
    }
    return value;
}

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
        const bool isPercent = text.substr(at + place.size()).starts_with('%'); // "%d%"
        return WithoutEmptyDecimals(FormatNumber(value, format) + (isPercent ? "%" : ""));
    }
    return "";
}
