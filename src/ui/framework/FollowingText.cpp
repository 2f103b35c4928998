#include "ui/framework/FollowingText.h"

#include "engine/Guard.h"
#include "engine/ui/Text.h"

namespace {
struct FollowingText {
    Ref<Text> Label;
    Refresh What;
    std::function<std::string()> Reads;
};
std::vector<FollowingText>& FollowingTexts() {
    static std::vector<FollowingText> texts;
    return texts;
}
} // namespace

void ShowFollowing(const Ref<Text>& label, Refresh news, std::function<std::string()> text) {
    if (!label) return;
    std::erase_if(FollowingTexts(), [&](const FollowingText& one) { return !one.Label || one.Label == label; });
    label->SetText(text());
    FollowingTexts().push_back({label, news, std::move(text)});
}
void WriteFollowing(Refresh news) {
    for (const FollowingText& one : FollowingTexts())
        if (one.What == news && one.Label) Guarded("refresh", [&] { one.Label->SetText(one.Reads()); });
}
