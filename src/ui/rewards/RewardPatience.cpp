#include "ui/rewards/RewardPatience.h"

#include "engine/ui/Input.h"
#include "world/auto/AutoPlay.h"

void RewardPatience::Begin() {
    // A hunt that goes on by itself may have nobody before the screen.
    constexpr int WhileHunting = 15, Usually = 60;
    looking = AutoPlay::IsOn() ? WhileHunting : Usually;
    reaching = 3;
    reading = 0;
}
bool RewardPatience::Spend(bool mayBeWorn, bool isLast) {
    const Vector2 before = std::exchange(mouse, Input::MousePosition());
    const bool isReaching = isLast && mouse != before && reaching > 0;
    int& left = IsForLooking(mayBeWorn) ? looking : isReaching ? reaching : reading;
    if (left <= 0) return false;
    --left;
    return true;
}
