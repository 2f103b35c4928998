/*
 * Turns a server timestamp into seconds left and reports them from a routine that runs on the
 * owner. Each report is computed anew from the server's clock, so late wake-ups don't add up.
 */
#include "ui/framework/CountDown.h"

#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/TextColours.h"

std::function<uint32_t()> CountDown::ServerNow = [] { return Game().GetTImestampNowRealTime(); };

int64_t CountDown::SecondsUntil(uint32_t stamp) {
    // Widened before subtracting: 100 - 105 has to give -5, which becomes 0, while unsigned
    // arithmetic would give a huge number.
    return std::max<int64_t>(static_cast<int64_t>(stamp) - ServerNow(), 0);
}

void CountDown::Write(const Ref<Text>& label, int64_t left, const std::string& text, int64_t redBelow) {
    if (!label) return;
    if (redBelow > 0) label->SetColor(left < redBelow ? TextColours::OfState(false) : Color::White);
    label->SetText(text);
}
void CountDown::Toast(const std::string& text, bool isGood) {
    GameScreen::Toast(text, isGood);
}

void CountDown::Start(Component& newOwner, uint32_t until, Tell tell) {
    Stop();
    owner = &newOwner;
    // For an inactive owner no routine starts: tell gets the present value once and isn't kept.
    if (newOwner.IsActiveAndEnabled())
        newOwner.Start(counting, Count(until, std::move(tell)));
    else
        tell(SecondsUntil(until));
}

void CountDown::Stop() {
    if (owner) owner->Stop(counting);
    counting = nullptr;
}

Routine CountDown::Count(uint32_t until, Tell tell) {
    int64_t left = SecondsUntil(until);
    while (left > 0) {
        tell(left);
        co_await RealSeconds(1);
        left = SecondsUntil(until);
    }
    tell(0);
}
