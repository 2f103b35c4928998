// Clans that can help in the siege, in its window.
#pragma once

#include "engine/Component.h"
#include "protocol/Forward.h"

#include <span>

class Control_Alliance : public Component {
public:
    void Request_AllianceInfo();
    void Receive_AllianceInfo();
    void Receive_AllianceInfo_Detail(std::span<const CastleAllianceMember> infos); // the members of one clan
    void OnClickCanCel();                                                          // closes its questions
};
