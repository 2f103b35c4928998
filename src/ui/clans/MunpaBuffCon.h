// Holds the panels of the auction in which clans bid for buffs. The component is declared in GuildAuction_Data.cpp.
#pragma once

#include "ui/clans/GuildAuction_Data.h"

class Control_Auction;
class Control_Buff_Auction;

class MunpaBuffCon : public Component {
public:
    Ref<GuildAuction_Data> _GuildAuction_Data;
    Ref<Control_Auction> _Control_Auction;
    Ref<Control_Buff_Auction> _Control_Buff_Auction;

    MunpaBuffCon() : Component(Steps::None) {}
};
