// The picture of a figure in the field. People are put together from parts, and each part is drawn only once for all
// people who wear the same.
#pragma once

#include "art/field/FigureArt.h"
#include "engine/draw/LayeredPicture.h"

enum class PersonPart;

class FigurePicture : public LayeredPicture {
public:
    // Takes the same values as DrawFigure. True when the picture must be made before it can be drawn.
    bool Show(const FigureLook& newLook, Facing newFacing, FigurePose newPose, float phase, float newScale);

protected:
    void Plan(std::vector<Layer>& layers) override;
    std::function<PixelsRef()> Drawing(size_t layer) const override;

private:
    FigureLook look;
    Facing facing{};
    FigurePose pose{};
    int step = 0;
    float scale = 1;
    uint64_t whole = 0; // a key for all of these values
    // What a layer shows, and how. Plan decides all of it together with the layer's key.
    struct Drawn {
        enum Kind { Whole, Shadow, OnePart } Is; // Whole: the figure with its shadow; it has no other layers then
        FigurePose Pose;
        float Phase, Degrees;
        Rect Area; // not for a part, which is as large as its drawing
        PersonPart Part{};
    };
    std::vector<Drawn> drawn; // by layer
};
