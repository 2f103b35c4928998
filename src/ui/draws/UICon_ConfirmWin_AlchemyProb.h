// Chances of the goblin jar.
#pragma once

#include "ui/framework/UICon.h"

class UICon_ConfirmWin_AlchemyProb : public UICon {
public:
    using UICon::Open;
    void Open(int iAlchemyDrawIndex, bool bBound);
};
