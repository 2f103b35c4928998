#include "ui/older/make/UICon_Confirm_ItemMaking.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"

COMPONENT(UICon_Confirm_ItemMaking, UICon, FIELDS(Text_Title, Img_Gage), ACTIONS())

void UICon_Confirm_ItemMaking::Open(std::function<void(bool isFull)> whenOver) {
    Close(); // ends a gauge that is still filling
    ended = std::move(whenOver);
    Img_Gage->SetFillAmount(0);
    Text_Title->SetText(Words("UI.ItemMake.Inproduction"));
    UICon::Open();
    Start(Making());
}
Routine UICon_Confirm_ItemMaking::Making() {
    constexpr float Pause = 0.1f;
    while (Img_Gage->FillAmount() < 1) {
        Img_Gage->SetFillAmount(Img_Gage->FillAmount() + fGageSpeed);
        co_await Seconds(Pause);
    }
    co_await NextFrame();
    End(true);
}
void UICon_Confirm_ItemMaking::End(bool isFull) {
    const auto told = std::exchange(ended, nullptr);
    UICon::Close();
    if (told) told(isFull);
}
void UICon_Confirm_ItemMaking::Close() {
    End(false);
}
// If the window below closes, the gauge closes for good, and the making is called off.
void UICon_Confirm_ItemMaking::Disabled() {
    if (ended) Close();
}
