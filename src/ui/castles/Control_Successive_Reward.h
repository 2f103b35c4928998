// A window with the bonuses that a clan gets for keeping a castle several times in a row.
#pragma once

#include "ui/framework/UICon.h"

class Text;

class Control_Successive_Reward : public UICon {
public:
    using UICon::Open;
    void Open(int iCastleType); // HomeCastle or CastleOfServers
    void StatsByLevelUpDown(int updown);

    Ref<Text> Text_Level;
    List<Ref<Text>> Text_Explain;
    int Level = 1; // the number of times in a row

private:
    void SetStatsByLevelExplain();
    int _iCastleType = 1;
};
