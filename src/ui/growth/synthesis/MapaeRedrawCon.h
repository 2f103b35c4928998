// Tablets that can be drawn again.
#pragma once

#include "ui/growth/synthesis/RedrawListCon.h"

// Fills in the hooks through which RedrawListCon handles tablets; it adds no state and no entry
// points of its own.
class MapaeRedrawCon : public RedrawListCon {
public:
    ConfirmType Type() const override;
    Piece PieceOf(int index) const override;

protected:
    GachaType Draw() const override;
    std::string BulkName() const override;
    std::string ConfirmText() const override;
    std::string ChangeText() const override;
    void ShowBadge(bool on) override;
};
