// Decides which layers are drawn in a frame, and draws them. Only LayeredPicture.cpp uses it.
#pragma once

#include <span>

#include "engine/Cores.h"
#include "engine/FrameTimes.h"
#include "engine/draw/LayeredPicture.h"

// A picture that is being made, with the pixels of its layers. They are null for layers that aren't drawn yet.
struct LayeredPicture::Unfinished {
    LayeredPicture* Of;
    std::span<PixelsRef> Parts;
    bool HasAll() const {
        return std::ranges::all_of(Parts, [](const PixelsRef& part) { return bool(part); });
    }
};

// The layers that still have to be drawn. Each one is drawn once, even if several pictures show it.
class LayeredPicture::Missing {
public:
    // How much one frame has time for. The unit of work is the drawing of one layer.
    static int MostWork() {
        constexpr int WithMany = 44, Many = 8; // 44 layers with 8 or more cores, fewer with fewer cores
        return std::clamp(Cores::Count(), 2, Many) * WithMany / Many;
    }
    // Notes the missing layers of as many pictures as there is time for. The others have to wait.
    void Note(const std::vector<LayeredPicture*>& pictures, int mostWork) {
        Clear(); // an exception may have left something from an earlier frame
        size_t most = 0;
        for (const LayeredPicture* const picture : pictures) most += picture->layers.size();
        parts.reserve(most); // so that the parts stay in their place, where `begun` refers to them
        int work = 0;
        for (LayeredPicture* const picture : pictures) {
            const size_t first = parts.size();
            for (const Layer& layer : picture->layers) parts.push_back(PixelCache::Get().Find(KeyOf(layer)));
            const std::span<PixelsRef> drawn = std::span(parts).subspan(first);
            const int more = WorkOf(*picture, drawn);
            const bool hasTime = work == 0 || work + more <= mostWork;
            if (hasTime) {
                work += more;
                NoteUndrawn(*picture, drawn);
                begun.push_back({picture, drawn});
            } else {
                parts.resize(first);
            }
        }
    }
    // Draws all noted layers, or with patience as many as the frame has time for. Returns the pictures that have all
    // their layers now, which belong to this object until Clear is called.
    std::span<Unfinished> Draw(std::optional<double> patience) {
        constexpr double Longer = 0.001; // extra seconds, since a figure without a picture can't be seen at all
        constexpr int Few = 8; // so many are drawn in each frame in any case, as they might otherwise never be drawn
        Cores::EachForFrame(static_cast<int>(all.size()), [&](int i) {
            if (patience && i >= Few && FrameTimes::SinceBegan() > *patience + Longer) return;
            Undrawn& layer = all[static_cast<size_t>(i)];
            layer.Pixels = layer.Of->Drawing(layer.Place)();
        });
        for (const Undrawn& layer : all)
            if (layer.Pixels) PixelCache::Get().Add(KeyOf(layer.Of->layers[layer.Place]), layer.Pixels);
        for (Unfinished& picture : begun) GiveTo(picture);
        std::erase_if(begun, [](const Unfinished& picture) { return !picture.HasAll(); });
        return begun;
    }
    void Clear() {
        all.clear();
        places.clear();
        begun.clear();
        parts.clear();
    }

    static PixelKey KeyOf(const Layer& layer) { return {.Id = PixelKey::IdOf(PixelKey::OfLayer, layer.Key)}; }

private:
    struct Undrawn {
        const LayeredPicture* Of; // the first picture that lacks the layer
        size_t Place;             // the layer's index in that picture
        PixelsRef Pixels;
    };

    int WorkOf(const LayeredPicture& picture, std::span<const PixelsRef> drawn) const {
        constexpr int OfWhole = 8; // a picture's only layer takes as long to draw as several others
        constexpr int OfNew = 1;   // a picture that has none yet also needs memory
        int lacking = 0;
        for (size_t i = 0; i < drawn.size(); ++i) lacking += !drawn[i] && !places.contains(picture.layers[i].Key);
        const bool isWhole = drawn.size() == 1, isNew = !picture.pixels;
        return lacking * (isWhole ? OfWhole : 1) + (isNew ? OfNew : 0);
    }
    void NoteUndrawn(const LayeredPicture& picture, std::span<const PixelsRef> drawn) {
        for (size_t i = 0; i < drawn.size(); ++i)
            if (!drawn[i] && places.emplace(picture.layers[i].Key, all.size()).second)
                all.push_back({&picture, i, nullptr});
    }
    // Gives the picture those of its missing layers that are drawn by now.
    void GiveTo(Unfinished& picture) const {
        for (size_t i = 0; i < picture.Parts.size(); ++i)
            if (!picture.Parts[i]) picture.Parts[i] = all[places.at(picture.Of->layers[i].Key)].Pixels;
    }

    std::vector<Undrawn> all;
    std::unordered_map<uint64_t, size_t> places; // index in `all`, by the layer's key
    std::vector<Unfinished> begun;               // the pictures for which this frame has time
    std::vector<PixelsRef> parts;                // the layers of all these pictures
};
