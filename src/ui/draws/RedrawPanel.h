// What was drawn and can be drawn again before the player accepts it. The windows of tablets, divine beasts, stones and
// transforms hold one each.
#pragma once

#include "engine/Component.h"

#include <span>

struct STRUCT_REDRAWINFO;

class RedrawPanel : public Component {
public:
    virtual void RedrawItemView(int redrawIndex, int itemIndex, int value) = 0; // the new result
    virtual void RedrawListUpdate(std::span<const STRUCT_REDRAWINFO> list, int count) = 0;
    virtual void OnBulkConfirmAck(int redrawIndex, bool success) = 0; // of accepting many at once
    virtual int PieceIndexOf(int /*redrawIndex*/) const { return 0; } // what an entry is; 0 when it is gone
};
