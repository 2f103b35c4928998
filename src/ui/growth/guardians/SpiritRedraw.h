// Guardians and transforms that were drawn and can be drawn again before the player accepts them.
#pragma once

#include "ui/growth/synthesis/RedrawListCon.h"

class Spirits;

// The protected constructor leaves it to a derived class to pick the collection. Its Type() must
// fit that choice, because PieceOf adds up stats by that answer.
class SpiritRedraw : public RedrawListCon {
public:
    Piece PieceOf(int index) const override;

protected:
    SpiritRedraw(const Spirits& all, AtlasType atlas) : all(all), atlas(atlas) {}

private:
    // A reference, not a copy: the collection has to outlive this panel, and PieceOf sees it as it
    // is at the moment of the call.
    const Spirits& all;
    const AtlasType atlas;
};

class Control_SuhoRedraw : public SpiritRedraw {
public:
    Control_SuhoRedraw();
    ConfirmType Type() const override;

protected:
    GachaType Draw() const override;
    std::string BulkName() const override;
    std::string ConfirmText() const override;
    std::string ChangeText() const override;
    void ShowBadge(bool on) override;
    // Guardians answer true here; transforms keep the answer of RedrawListCon.
    bool EndsAtGap() const override { return true; }
};

class Control_TransformRedraw : public SpiritRedraw {
public:
    Control_TransformRedraw();
    ConfirmType Type() const override;

protected:
    GachaType Draw() const override;
    std::string BulkName() const override;
    std::string ConfirmText() const override;
    std::string ChangeText() const override;
    void ShowBadge(bool on) override;
};
