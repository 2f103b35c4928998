#include "ui/rewards/RewardPatience.h"

#include "engine/ui/Input.h"
#include "world/auto/AutoPlay.h"

void RewardPatience::Begin() {
    // A hunt that goes on by itself may have nobody before the screen.
    constexpr int WhileHunting = 15, Usually = 60;
    looking = AutoPlay::IsOn() ? WhileHunting : Usually;
    reaching = 3;
}
bool RewardPatience::Spend(bool mayBeWorn, bool isLast) {
    const Vector2 before = std::exchange(mouse, Input::MousePosition());
    const bool isReaching = isLast && mouse != before && reaching > 0;
    if (!IsForLooking(mayBeWorn) && !isReaching) return false;
    --(IsForLooking(mayBeWorn) ? looking : reaching);
    return true;
}
