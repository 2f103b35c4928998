// A picture of layers that others use as well: figures that wear the same coat share its pixels, and only the whole is
// each one's own. Many are made at a time, on all cores:
//
//     if (figure.Want(look)) unready.push_back(&figure);
//     LayeredPicture::Make(unready, painter.Patience());
//     painter.DrawLayered(figure, feet);
#pragma once

#include "engine/draw/ComesSoftly.h"
#include "engine/draw/DrawnPixels.h"
#include "engine/draw/PixelCache.h"

class PixelOrder;

class LayeredPicture {
public:
    struct Layer {
        uint64_t Key;     // the same for the same pixels, among all pictures
        int X = 0, Y = 0; // where it stands in this one
        size_t Size = 0;  // about so many pixels, where it is the only one
    };

    // A look is a number for all that it shows. False when that is shown already.
    bool Want(uint64_t look) {
        wanted = look;
        return look != shown;
    }

    void Forget(); // it needs no memory until it is wanted again

    // All of them, or with patience (see Painter) so much at a time that a frame isn't held up; those that are made
    // stay in the list. Who has to wait shows what he did before. Those who have shown nothing yet come first, then the
    // last ones, which lie over the others. With patience a large one is drawn behind the frames, and for each picture
    // one at a time: who moves faster than that shows some of his poses only.
    static void Make(std::vector<LayeredPicture*>& pictures, std::optional<double> patience);

    LayeredPicture() = default;
    virtual ~LayeredPicture() = default;
    LayeredPicture(const LayeredPicture&) = delete;
    LayeredPicture& operator=(const LayeredPicture&) = delete;

protected:
    // These run on any core, beside those of others.
    virtual void Plan(std::vector<Layer>& layers) = 0; // from the lowest to the uppermost; the list is empty
    // What draws it, see DrawnPixels. It may do so when this picture shows something else already.
    virtual std::function<PixelsRef()> Drawing(size_t layer) const = 0;

private:
    friend class Painter;
    class Missing;
    bool MakeBehindFrames(); // false for what is made in the frame itself: all but large pictures of one layer
    static void OrderLarge(std::vector<LayeredPicture*>& pictures);
    void Order();
    void Compose();
    void Show(uint64_t look, PixelsRef itsPixels, int left, int top);

    uint64_t wanted = 0, shown = 0;
    std::vector<Layer> layers;
    std::vector<PixelsRef> parts; // of these, while it is made
    PixelsRef pixels;
    int x = 0, y = 0; // where they stand

    // The pixels of its only layer, while others draw them behind the frames; none ordered without a Future.
    struct {
        std::shared_ptr<PixelOrder> Future;
        Layer Of{};
        uint64_t Look = 0; // for which they were wanted: by now it may want another
    } ordered;
    mutable ComesSoftly softly;
};
