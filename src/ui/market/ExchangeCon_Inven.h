// The bag beside the own sales. Its cells pass their presses to the market.
#pragma once

#include "ui/inventory/UICon_Inven.h"

class ExchangeCon_Inven : public UICon_Inven {
public:
    ExchangeCon_Inven() { ListItemUICon = enum_UICon::UICon_Exchange; }
};
