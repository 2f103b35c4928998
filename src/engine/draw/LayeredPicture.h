// A picture that consists of layers, which several pictures can share. So figures that wear the same coat use the same
// pixels for it, and only the complete picture belongs to one figure. Many are made at the same time, on all cores:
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
        uint64_t Key;               // equal for layers with the same pixels, also in different pictures
        int X = 0, Y = 0;           // its place in this picture
        size_t Size = 0;            // about how many pixels it has; only needed when it is the only layer
        PixelsRef Pixels = nullptr; // filled by Make; null until the layer is drawn
    };

    // `look` is a number that stands for everything that the picture should show. False when it already shows that.
    bool Want(uint64_t look) {
        wanted = look;
        return look != shown;
    }

    void Forget(); // frees its memory until the picture is wanted again

    // Makes these pictures. Without patience (see Painter) all of them are done afterwards. With patience:
    // - Only as many are made as one frame has time for. The others keep their old look.
    // - Pictures that have shown nothing yet come first, then the last ones of the list, which lie over the others.
    // - A large picture with one layer is drawn in the background, one look after the other. So a figure that moves
    //   faster than that only shows some of its poses.
    static void Make(const std::vector<LayeredPicture*>& unready, std::optional<double> patience);

    LayeredPicture() = default;
    virtual ~LayeredPicture() = default;
    LayeredPicture(const LayeredPicture&) = delete;
    LayeredPicture& operator=(const LayeredPicture&) = delete;

protected:
    // Both functions can run on any core, at the same time as those of other pictures.
    virtual void Plan(std::vector<Layer>& layers) = 0; // adds the layers to the empty list, the lowest first
    // Returns the function that draws a layer, see DrawnPixels. It may be called when this picture already shows
    // something else.
    virtual std::function<PixelsRef()> Drawing(size_t layer) const = 0;

private:
    friend class Painter;
    class Missing;
    bool MustBeOrdered() const; // whether it is large, has one layer, and that isn't drawn yet
    void TakeOrdered();         // shows an older look that has been ordered, if it is drawn by now
    static void OrderLarge(std::vector<LayeredPicture*>& pictures);
    void Order();
    void Compose(); // lays the pixels of all layers over each other
    void Show(uint64_t look, PixelsRef itsPixels, int left, int top);

    uint64_t wanted = 0, shown = 0;
    std::vector<Layer> layers; // of the wanted look; only while it is made
    PixelsRef pixels;
    int x = 0, y = 0; // where `pixels` are in the picture

    // The order for the only layer of a large picture, which is drawn in the background. Without a Future there is no
    // order.
    struct {
        std::shared_ptr<PixelOrder> Future;
        Layer Of{};
        uint64_t Look = 0; // the look for which it was ordered; by now another one may be wanted
    } ordered;
    mutable ComesSoftly softly;
};
