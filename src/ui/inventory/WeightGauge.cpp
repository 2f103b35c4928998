/*
 * Writes how full the bag is, by places and by weight, and colours the weight bar. The share is a
 * fraction, so 0.5 is half, while DEFINE::WeightLimit is in percent.
 */
#include "ui/inventory/WeightGauge.h"

#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"

void ShowTakenPlaces(const Ref<Text>& label) {
    WriteText(label, PlacesText(Game().TakenPlaces(), Game().inventoryCnt));
}

Color ColourOfLoad(BagLoad load) {
    constexpr Color Orange{1, 0.5f, 0, 1};
    switch (load) {
    case BagLoad::Light: return Color::Green;
    case BagLoad::Heavy: return Orange;
    case BagLoad::Most: break;
    }
    return Color::Red;
}
static BagLoad LoadOf(float share, AtWeightLimit atLimit) {
    constexpr float Half = 0.5f, Limit = DEFINE::WeightLimit / 100;
    // Exactly half is still light. Exactly the limit is red or orange as the caller chooses
    // through atLimit.
    if (share <= Half) return BagLoad::Light;
    const bool isRed = atLimit == AtWeightLimit::Red ? share >= Limit : share > Limit;
    return isRed ? BagLoad::Most : BagLoad::Heavy;
}

void ShowWeight(const Ref<Text>& label, const Ref<Image>& bar, float share, AtWeightLimit atLimit) {
    // The text ignores atLimit: at exactly the limit it stays white, even where the bar turns red.
    const bool isAbove = share * 100 > DEFINE::WeightLimit;
    WriteText(label,
              TextColours::RichTextColor(isAbove ? enum_TextColor::Red : enum_TextColor::White, WeightText(share)));
    // The bar is optional; without one only the text is written.
    if (!bar) return;
    bar->SetFillAmount(share);
    bar->SetColor(ColourOfLoad(LoadOf(share, atLimit)));
}
