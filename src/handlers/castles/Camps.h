// Messages about the two factions. Most of them only matter while the window of factions is open.
#pragma once

#include "protocol/Forward.h"

namespace Camps {
void ReceiveRanking(const SP_CAMP_INFO& packet);
void ReceiveInfo(const SP_CAMP_LAST_INFO& packet);
void ReceiveNotice(const SP_CAMP_NOTICE_INFO& packet);
void ReceiveChange(const SP_CAMP_INFO_CHANGE& packet);
void ReceiveResult(const SP_CAMP& packet);
void ReceiveChoice(const SP_DISPOSITION_CHANGE& packet); // the player has joined a faction
} // namespace Camps
