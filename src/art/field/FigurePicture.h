// A figure of the field as pixels. What people wear is drawn piece by piece, and each piece once for all who wear it.
#pragma once

#include "art/field/FigureArt.h"
#include "engine/draw/LayeredPicture.h"

enum class PersonPart;

class FigurePicture : public LayeredPicture {
public:
    // As DrawFigure has it. True when it has to be made before it can be drawn.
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
    uint64_t whole = 0; // all of this as a number
    // What the layers above the shadow show, and whether that is the same for all steps; none when it is drawn in one.
    std::vector<std::pair<PersonPart, bool>> parts;
};
