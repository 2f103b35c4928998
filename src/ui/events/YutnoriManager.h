// The page of the board game.
#pragma once

#include "engine/Component.h"

class YutnoriManager : public Component {
public:
    void Open();
    void Receive_PlayResult(int i32Result); // of a throw
    void Receive_SelectReward(int i32SelectKey);
    void EventProgressResult(int type); // 2 and 3: throws, 4: a round is done
};
