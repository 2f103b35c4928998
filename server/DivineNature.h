// What stones add to guardians and transforms.
#pragma once

struct SP_SinSu_List;

namespace Server {

class Session;
struct Hero;

bool HoldsSpirit(Hero& hero, bool isGuardian, int index);
void PutNature(Hero& hero, SP_SinSu_List& list);
void TellEngravings(Session& session);

} // namespace Server
