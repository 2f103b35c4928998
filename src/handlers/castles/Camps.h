// Messages about the two factions. Most of them only matter while the window of factions is open.
#pragma once

#include "protocol/Forward.h"

namespace Camps {
void ReceiveRanking(const SP_CAMP_INFO& packet);               // this week's ranking, of one faction or of both
void ReceiveLastWeek(const SP_CAMP_LAST_INFO& packet);         // the result of last week, and when this one ends
void ReceiveNotice(const SP_CAMP_NOTICE_INFO& packet);         // what the faction's lord tells his people
void ReceiveNoticeAnswer(const SP_CAMP& packet);               // whether the lord's new notice was taken
void ReceiveChange(const SP_CAMP_INFO_CHANGE& packet);         // what the window shows is out of date
void ReceiveChoice(const SP_DISPOSITION_CHANGE& packet);       // the player has joined a faction
void ReceiveOthersChoice(const SP_DISPOSITION_APPEAR& packet); // somebody in view has
} // namespace Camps
