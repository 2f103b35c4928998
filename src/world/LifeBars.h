// The bars that show how much life and energy somebody has, over heads and in all windows. How all of them look, such
// as another colour when little is left, is decided here.
#pragma once

#include "engine/Ref.h"

#include <cstdint>

class Image;
class Slider;

// A bar, as the functions below take it: a picture, or a slider, which can glide to its new value. It can be null.
class LifeBar {
public:
    LifeBar(const Ref<Image>& bar) : picture(bar) {}
    LifeBar(const Ref<Slider>& bar) : slider(bar) {}
    void Fill(float part) const; // up to 1; for a slider, up to its Max

private:
    Ref<Image> picture;
    Ref<Slider> slider;
};

// left: what is left of the whole, as LifeBar::Fill takes it. whole: more than 1 while a shield needs a part of the
// same bar
void FillLifeBar(const LifeBar& bar, float left, float whole = 1);
// The life of a member of the player's party: in all lists of the party, and over his head.
void FillMemberLife(const LifeBar& bar, float left);
// The life of a boss, or of a gate, a tower and the like in a siege: in all windows and panels. The number beside it is
// a LifePartText.
void FillBossLife(const LifeBar& bar, float left);
void FillEnergyBar(const LifeBar& bar, float left);

// `now` as a part of `most`, for these bars; 0 as long as nothing is known of the whole.
float PartLeft(int64_t now, int64_t most);
