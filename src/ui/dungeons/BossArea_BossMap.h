// The map of a boss area with its bosses.
#pragma once

#include "engine/Component.h"

class BossArea_BossMap : public Component {
public:
    void ClickMapGroup(int group);
    void SetPositionMyPCPos();
    void SetPositionPartyMember(uint32_t unique);
    void UI_BossDataUpdate();
    void UISet_MyTiketState();                     // when the player may enter
    void UIUpdate_LocalBoss(int group, int local); // of one area
};
