// Decides which layers are drawn in a frame, and draws them. Only LayeredPicture.cpp uses it.
#pragma once

#include "engine/Cores.h"
#include "engine/FrameTimes.h"
#include "engine/draw/LayeredPicture.h"

// The layers that still have to be drawn. Each one is drawn once, even if several pictures show it.
class LayeredPicture::Missing {
public:
    // How much one frame has time for. The unit of work is the drawing of one layer.
    static int MostWork() {
        constexpr int WithMany = 88, Many = 8; // 88 layers with 8 or more cores, fewer with fewer cores
        return std::clamp(Cores::Count(), 2, Many) * WithMany / Many;
    }
    // Notes the missing layers of as many pictures as there is time for. The others have to wait.
    void Note(const std::vector<LayeredPicture*>& pictures, int mostWork) {
        Clear(); // an exception may have left something from an earlier frame
        int work = 0;
        for (LayeredPicture* const picture : pictures) {
            for (Layer& layer : picture->layers) layer.Pixels = PixelCache::Get().Find(KeyOf(layer));
            const int more = WorkOf(*picture);
            const bool hasTime = work == 0 || work + more <= mostWork;
            if (!hasTime) continue;
            work += more;
            NoteUndrawn(*picture);
            begun.push_back(picture);
        }
    }
    // Draws all noted layers, or with patience as many as the frame has time for. Returns the pictures that have all
    // their layers now.
    const std::vector<LayeredPicture*>& Draw(std::optional<double> patience) {
        // So many are drawn in each frame in any case, as they might otherwise never be drawn: one on each core.
        const int few = std::max(Cores::Count(), 4);
        Cores::EachForFrame(static_cast<int>(all.size()), [&](int i) {
            if (patience && i >= few && FrameTimes::SinceBegan() > *patience + FrameBudget::ForFigures) return;
            Undrawn& layer = all[static_cast<size_t>(i)];
            layer.Pixels = layer.Of->Drawing(layer.Place)();
        });
        for (const Undrawn& layer : all)
            if (layer.Pixels) PixelCache::Get().Add(KeyOf(layer.Of->layers[layer.Place]), layer.Pixels);
        std::erase_if(begun, [this](LayeredPicture* picture) { return !Complete(*picture); });
        return begun;
    }
    void Clear() {
        all.clear();
        places.clear();
        begun.clear();
    }

    static PixelKey KeyOf(const Layer& layer) { return {.Id = PixelKey::IdOf(PixelKey::OfLayer, layer.Key)}; }

private:
    struct Undrawn {
        const LayeredPicture* Of; // the first picture that lacks the layer
        size_t Place;             // the layer's index in that picture
        PixelsRef Pixels;
    };

    int WorkOf(const LayeredPicture& picture) const {
        constexpr int OfWhole = 8; // a picture's only layer takes as long to draw as several others
        constexpr int OfNew = 1;   // a picture that has none yet also needs memory
        int lacking = 0;
        for (const Layer& layer : picture.layers) lacking += !layer.Pixels && !places.contains(layer.Key);
        const bool isWhole = picture.layers.size() == 1, isNew = !picture.pixels;
        return lacking * (isWhole ? OfWhole : 1) + (isNew ? OfNew : 0);
    }
    void NoteUndrawn(const LayeredPicture& picture) {
        for (size_t i = 0; i < picture.layers.size(); ++i)
            if (!picture.layers[i].Pixels && places.emplace(picture.layers[i].Key, all.size()).second)
                all.push_back({&picture, i, nullptr});
    }
    // Gives the picture those of its missing layers that are drawn by now. True if it has all.
    bool Complete(LayeredPicture& picture) const {
        for (Layer& layer : picture.layers)
            if (!layer.Pixels) layer.Pixels = all[places.at(layer.Key)].Pixels;
        return std::ranges::all_of(picture.layers, [](const Layer& layer) { return bool(layer.Pixels); });
    }

    std::vector<Undrawn> all;
    std::unordered_map<uint64_t, size_t> places; // index in `all`, by the layer's key
    std::vector<LayeredPicture*> begun;          // the pictures for which this frame has time
};
