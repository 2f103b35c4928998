#include "world/LifeBars.h"

#include "engine/ui/Image.h"
#include "engine/ui/SmoothSlider.h"

void FillLifeBar(const Ref<Image>& bar, float left, float whole) {
    if (bar) bar->SetFillAmount(left / whole);
}
void FillLifeBar(const Ref<Slider>& bar, float left, float whole) {
    SmoothSlider::Glide(bar, left / whole);
}

void FillMemberLife(const Ref<Image>& bar, float left) {
    FillLifeBar(bar, left);
}
void FillMemberLife(const Ref<Slider>& bar, float left) {
    FillLifeBar(bar, left);
}

void FillBossLife(const Ref<Image>& bar, float left) {
    FillLifeBar(bar, left);
}
void FillBossLife(const Ref<Slider>& bar, float left) {
    FillLifeBar(bar, left);
}

void FillEnergyBar(const Ref<Image>& bar, float left) {
    if (bar) bar->SetFillAmount(left);
}
void FillEnergyBar(const Ref<Slider>& bar, float left) {
    SmoothSlider::Glide(bar, left);
}

float PartLeft(int64_t now, int64_t most) {
    return most > 0 ? static_cast<float>(static_cast<double>(now) / static_cast<double>(most)) : 0;
}
