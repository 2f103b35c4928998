/*
 * Keeps labels together with the functions that write them, so that a piece of news rewrites the
 * labels that depend on it. Registering writes a label at once; WriteFollowing later runs the
 * writers for one kind of news and returns the labels whose yes-or-no result has turned.
 */
#include "ui/framework/FollowingText.h"

#include "engine/Guard.h"
#include "engine/ui/Text.h"
#include "game/player/PlayData.h"
#include "game/texts/CountTexts.h"

namespace {
struct FollowingText {
    Ref<Text> Label;
    Refresh What;
    std::function<bool()> Write;
    bool HasEnough;
    std::string Reads; // what it has written last. If the label says anything else, somebody has used it for that
};
std::vector<FollowingText>& FollowingTexts() {
    static std::vector<FollowingText> texts;
    return texts;
}
} // namespace

void ShowFollowing(const Ref<Text>& label, Refresh news, std::function<std::string()> text) {
    if (!label) return;
    ShowFollowingNeed(label, news, [label, text = std::move(text)] {
        label->SetText(text());
        // The result never turns, so WriteFollowing doesn't list such a label as changed.
        return true;
    });
}
bool ShowFollowingNeed(const Ref<Text>& label, Refresh news, std::function<bool()> write) {
    // Keeps one entry per label and also drops entries whose label is gone.
    StopFollowing(label);
    const bool hasEnough = write();
    if (label) FollowingTexts().push_back({label, news, std::move(write), hasEnough, label->GetText()});
    return hasEnough;
}
void StopFollowing(const Ref<Text>& label) {
    std::erase_if(FollowingTexts(), [&](const FollowingText& one) { return !one.Label || one.Label == label; });
}

List<Ref<Text>> WriteFollowing(Refresh news) {
    List<Ref<Text>> changed;
    // A writer must not start or stop following, as that would change the vector during this loop.
    for (FollowingText& one : FollowingTexts()) {
        // A label with a foreign text is skipped, but its entry stays.
        if (one.What != news || !one.Label || one.Label->GetText() != one.Reads) continue;
        Guarded("refresh", [&] {
            const bool hadEnough = std::exchange(one.HasEnough, one.Write());
            one.Reads = one.Label->GetText();
            if (one.HasEnough != hadEnough) changed.Add(one.Label);
        });
    }
    return changed;
}

void ShowContentsPower(const Ref<Text>& label, int part) {
    ShowFollowing(label, Refresh::Power, [part] { return CombatPowerText(Game()._PlayData->_ContentsPower[part]); });
}
