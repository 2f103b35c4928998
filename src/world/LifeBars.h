// The bars that show how much life and energy somebody has, over heads and in all windows. How all of them look, such
// as another colour when little is left, is decided here.
#pragma once

#include "engine/Ref.h"

#include <cstdint>

class Image;
class Slider;

// left: what is left of the whole, up to 1; for a slider, up to its Max. whole: more than 1 while a shield needs a part
// of the same bar. A bar can be null.
void FillLifeBar(const Ref<Image>& bar, float left, float whole = 1);
void FillLifeBar(const Ref<Slider>& bar, float left, float whole = 1);
// The life of a member of the player's party: in all lists of the party, and over his head.
void FillMemberLife(const Ref<Image>& bar, float left);
void FillMemberLife(const Ref<Slider>& bar, float left);
// The life of a boss, or of a gate, a tower and the like in a siege: in all windows and panels. The number beside it is
// a LifePartText.
void FillBossLife(const Ref<Image>& bar, float left);
void FillBossLife(const Ref<Slider>& bar, float left);
void FillEnergyBar(const Ref<Image>& bar, float left);
void FillEnergyBar(const Ref<Slider>& bar, float left);

// `now` as a part of `most`, for these bars; 0 as long as nothing is known of the whole.
float PartLeft(int64_t now, int64_t most);
