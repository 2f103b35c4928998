// The page of rock, paper, scissors.
#pragma once

#include "engine/Component.h"
#include "protocol/Forward.h"

class BettingEventCon : public Component {
public:
    void Open(const Ref<class UICon_Event>& window);
    void OpenInfoUI();
    void SetText_LevelLimitTextActive(bool on);
    void Receive_Select(const SP_ROCK_PAPER_SCISSORS& result);
    void ReceiveShopPoint(const SP_Event_Process& points);
};
