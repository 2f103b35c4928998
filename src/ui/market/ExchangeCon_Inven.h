// The bag beside the player's own sales. The market gets the presses on its cells.
#pragma once

#include "ui/inventory/UICon_Inven.h"

class ExchangeCon_Inven : public UICon_Inven {
public:
    ExchangeCon_Inven() { ListItemUICon = enum_UICon::UICon_Exchange; }
};
