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
static BagLoad LoadOf(float share) {
    constexpr float Half = 0.5f, Limit = DEFINE::WeightLimit / 100;
    return share <= Half ? BagLoad::Light : share < Limit ? BagLoad::Heavy : BagLoad::Most;
}

void ShowWeight(const Ref<Text>& label, const Ref<Image>& bar, float share) {
    const BagLoad load = LoadOf(share);
    WriteText(label, TextColours::RichTextColor(load == BagLoad::Most ? enum_TextColor::Red : enum_TextColor::White,
                                                WeightText(share)));
    if (!bar) return;
    bar->SetFillAmount(share);
    bar->SetColor(ColourOfLoad(load));
}
