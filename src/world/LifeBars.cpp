/*
 * Sets bars of life and energy, all of which end in LifeBar::Fill, and works out the part to show.
 */
#include "world/LifeBars.h"

#include "engine/ui/Image.h"
#include "engine/ui/SmoothSlider.h"

void LifeBar::Fill(float part) const {
    if (picture) picture->SetFillAmount(part);
    SmoothSlider::Glide(slider, part);
}

void FillLifeBar(const LifeBar& bar, float left, float whole) {
    // With a shield, 0.6 left of a whole of 1.2 fills half the bar.
    bar.Fill(left / whole);
}
void FillMemberLife(const LifeBar& bar, float left) {
    FillLifeBar(bar, left);
}
void FillBossLife(const LifeBar& bar, float left) {
    FillLifeBar(bar, left);
}
void FillEnergyBar(const LifeBar& bar, float left) {
    bar.Fill(left);
}

float PartLeft(int64_t now, int64_t most) {
    // Divided as double, since float can't hold large int64_t values exactly.
    return most > 0 ? static_cast<float>(static_cast<double>(now) / static_cast<double>(most)) : 0;
}
