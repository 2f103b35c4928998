// The page of a draw: floors of hidden lots, and a reward for each floor.
#pragma once

#include "engine/Component.h"

class DrawEventCon : public Component {
public:
    void UpadateUI();
    // What the server says to: the choice of the floor's reward, a lot, that reward, the next floor.
    void DrawRewardSelectResult();
    void DrawResult(int did);
    void RewardResult();
    void NextResult();
};
