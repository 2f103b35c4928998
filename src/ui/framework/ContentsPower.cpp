#include "ui/framework/ContentsPower.h"

#include "engine/ui/Text.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "game/texts/CountTexts.h"

namespace {
struct PowerLabel {
    Ref<Text> Label;
    int Part;
    void Write() const { Label->SetText(CombatPowerText(Game()._PlayData->_ContentsPower[Part])); }
};
std::vector<PowerLabel>& PowerLabels() {
    static std::vector<PowerLabel> labels;
    return labels;
}
} // namespace

void ShowContentsPower(const Ref<Text>& label, int part) {
    if (!label) return;
    std::erase_if(PowerLabels(), [&](const PowerLabel& one) { return !one.Label || one.Label == label; });
    PowerLabels().push_back({label, part});
    PowerLabels().back().Write();
}
static const bool labelsFollow = News::Hears(Refresh::Power, [] {
    for (const PowerLabel& one : PowerLabels())
        if (one.Label) one.Write();
});
