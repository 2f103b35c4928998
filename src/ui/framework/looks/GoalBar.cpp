#include "ui/framework/looks/GoalBar.h"

#include "engine/ui/Image.h"

void ShowGoalBar(const Ref<Image>& bar, int64_t now, int64_t all, float ofNothing) {
    bar->SetFillAmount(all > 0 ? static_cast<float>(now) / static_cast<float>(all) : ofNothing);
}
