#include "ui/framework/ContentsPower.h"

#include "engine/Numbers.h"
#include "engine/ui/Text.h"
#include "game/player/PlayData.h"

namespace {
struct Shown {
    Ref<Text> Label;
    int Part;
    void Write() const { Label->SetText(FormatNumber(Game()._PlayData->_ContentsPower[Part], "#,##0")); }
};
std::vector<Shown>& Following() {
    static std::vector<Shown> labels;
    return labels;
}
} // namespace

void ShowContentsPower(const Ref<Text>& label, int part) {
    if (!label) return;
    std::erase_if(Following(), [&](const Shown& one) { return !one.Label || one.Label == label; });
    Following().push_back({label, part});
    Following().back().Write();
}
void RefreshContentsPower() {
    for (const Shown& one : Following())
        if (one.Label) one.Write();
}
