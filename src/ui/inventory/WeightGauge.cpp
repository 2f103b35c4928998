#include "ui/inventory/WeightGauge.h"

#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/Define.h"
#include "game/texts/TextColours.h"

void ShowWeight(const Ref<Text>& label, const Ref<Image>& bar, float share) {
    constexpr float Half = 0.5f;
    constexpr Color Orange{1, 0.5f, 0, 1};
    const float percent = share * 100;
    const bool isTooHeavy = percent >= DEFINE::WeightLimit;
    WriteText(label, TextColours::RichTextColor(isTooHeavy ? enum_TextColor::Red : enum_TextColor::White,
                                                FormatNumber(percent, DEFINE::NumberFormat) + "%"));
    if (!bar) return;
    bar->SetFillAmount(share);
    bar->SetColor(isTooHeavy ? Color::Red : share > Half ? Orange : Color::Green);
}
