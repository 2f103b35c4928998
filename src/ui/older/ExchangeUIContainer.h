// The market of the older windows.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

enum class ZoneTab : int32_t;

struct ExchangeItemData {
    uint32_t m_ProductID = 0;
    uint32_t m_Price = 0, m_ReceiveDia = 0; // what the buyer pays, and what is left of it
    int m_Tax = 0;                          // percent
};

class ExchangeUIContainer : public Component {
public:
    void Close();

    Dictionary<uint32_t, std::shared_ptr<ExchangeItemData>> dicExchangeMyItem; // what the player sells
    ::ZoneTab ZoneTab{};
};
