/*
 * Reads and writes settings as bit fields in the words of Game().uSettings, and works out the
 * order of targets from them.
 */
#include "game/Settings.h"

#include "game/GameMain.h"
#include "game/WordBits.h"

uint32_t SettingField::Read() const {
    const List<uint32_t>& words = Game().uSettings;
    return words.Has(Word) ? GetOut_InBits(words[Word], (1u << Bits) - 1, First) : 0;
}
void SettingField::Write(uint32_t value) const {
    uint32_t& word = Game().uSettings[Word];
    // The value is cut to the field first, or its higher bits would change the next setting: with
    // 7 bits, 130 becomes 2.
    word = SetSettingVar_InBits(word, value & ((1u << Bits) - 1), First, Bits);
}
const SettingField& Settings::Named(std::string_view name) {
    static constexpr std::pair<std::string_view, Field> fields[]{{"ETC_GachaCards", ETC_GachaCards}};
    for (const auto& [own, field] : fields)
        if (own == name) return field;
    throw std::invalid_argument(fmt::format("There is no setting {}", name));
}

int Settings::PlaceOf(Targeting kind) {
    // Pairs compare by saved place, then by the kind's number. If two kinds both have place 2
    // behind places 0 and 1, they count as 2 and 3.
    const auto saved = [](Targeting one) { return std::pair(PlaceInOrder(one).Read(), one); };
    return static_cast<int>(
        std::ranges::count_if(BattleTargets, [&](Targeting other) { return saved(other) < saved(kind); }));
}
void Settings::AttackFirst(const Field& kind, bool on) {
    kind.Write(on);
    if (on) Targeting_Off.Write(0);
}
