#include "ui/inventory/WeightGauge.h"

#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"

static std::string InColourOfWeight(float share) {
    return TextColours::RichTextColor(share * 100 > DEFINE::WeightLimit ? enum_TextColor::Red : enum_TextColor::White,
                                      WeightText(share));
}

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
static Color WeightColor(float share, AtWeightLimit atLimit) {
    constexpr float Half = 0.5f, Limit = DEFINE::WeightLimit / 100;
    if (share <= Half) return ColourOfLoad(BagLoad::Light);
    const bool isRed = atLimit == AtWeightLimit::Red ? share >= Limit : share > Limit;
    return ColourOfLoad(isRed ? BagLoad::Most : BagLoad::Heavy);
}

void ShowWeight(const Ref<Text>& label, const Ref<Image>& bar, float share, AtWeightLimit atLimit) {
    WriteText(label, InColourOfWeight(share));
    if (!bar) return;
    bar->SetFillAmount(share);
    bar->SetColor(WeightColor(share, atLimit));
}
