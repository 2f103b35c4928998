/*
 * Fills bars with the quotient of progress and goal; PartOf serves both kinds of ShowGoalBar,
 * while ShowCollected divides by itself.
 */
#include "ui/framework/looks/GoalBar.h"

#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"

static float PartOf(int64_t now, int64_t all, float ofNothing) {
    // Guards against dividing by zero: 3 of 12 gives 0.25, and a goal of 0 gives ofNothing.
    return all > 0 ? static_cast<float>(now) / static_cast<float>(all) : ofNothing;
}
void ShowGoalBar(const Ref<Image>& bar, int64_t now, int64_t all, float ofNothing) {
    bar->SetFillAmount(PartOf(now, all, ofNothing));
}
void ShowGoalBar(const Ref<Slider>& bar, int64_t now, int64_t all) {
    bar->SetValue(PartOf(now, all, 0));
}
void ShowCollected(const Ref<Image>& bar, const Ref<Text>& label, int now, int all) {
    // The cast comes before the division, as 3 / 12 in int would be 0.
    const double part = all > 0 ? static_cast<double>(now) / all : 0;
    bar->SetFillAmount(static_cast<float>(part));
    label->SetText(GoalCountText(now, all, OutOf::Wide) + " (" + ProgressText(part) + ")");
}
