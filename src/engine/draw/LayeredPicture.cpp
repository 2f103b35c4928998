#include "engine/draw/LayeredPicture.h"

#include <cairo.h>

#include "engine/Cores.h"
#include "engine/FrameTimes.h"
#include "engine/draw/NewImage.h"
#include "engine/draw/PixelOrder.h"
#include "engine/draw/PixelRows.h"
#include "engine/draw/PixelSteps.h"

void LayeredPicture::Forget() {
    shown = 0;
    pixels = nullptr;
    ordered.Future = nullptr;
    softly = {};
}

void LayeredPicture::Show(uint64_t look, PixelsRef itsPixels, int left, int top) {
    shown = look;
    pixels = std::move(itsPixels);
    x = left;
    y = top;
}

// Calls a short function for each picture. The pictures are handed to the cores in groups, as single ones would be too
// little work.
template <typename Pictures, typename Work>
static void InGroups(Pictures& pictures, Work work) {
    constexpr int size = 8;
    const int count = static_cast<int>(pictures.size());
    Cores::EachForFrame((count + size - 1) / size, [&](int group) {
        for (int i = group * size; i < std::min(count, (group + 1) * size); ++i) work(pictures[static_cast<size_t>(i)]);
    });
}

namespace {
// How much is made in one frame, which has to wait for it. The unit of work is the drawing of one layer.
constexpr size_t mostPictures = 200;
constexpr int workOfWhole = 8; // a picture's only layer takes as long to draw as several others
constexpr int workOfNew = 1;   // a picture that has none yet also needs memory
int MostWork() {
    constexpr int WithMany = 44, Many = 8; // 44 layers with 8 or more cores, fewer with fewer cores
    return std::clamp(Cores::Count(), 2, Many) * WithMany / Many;
}
constexpr size_t large = 256 * 256; // number of pixels from which on drawing takes milliseconds
} // namespace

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
    // Notes the missing layers of as many pictures as one frame has time for. The others have to wait.
    void Note(const std::vector<LayeredPicture*>& pictures, int mostWork) {
        Clear(); // an exception may have left something from an earlier frame
        size_t most = 0;
        for (const LayeredPicture* const picture : pictures) most += picture->layers.size();
        parts.reserve(most); // so that the parts stay in their place, where `begun` refers to them
        int work = 0;
        for (LayeredPicture* const picture : pictures) {
            const size_t before = all.size(), first = parts.size();
            NoteLayers(*picture);
            const size_t lacking = all.size() - before;
            const bool isWhole = picture->layers.size() == 1, isNew = !picture->pixels;
            const int more = static_cast<int>(lacking) * (isWhole ? workOfWhole : 1) + (isNew ? workOfNew : 0);
            const bool hasTime = work == 0 || work + more <= mostWork;
            if (hasTime) {
                work += more;
                begun.push_back({picture, std::span(parts).subspan(first)});
            } else {
                DropLast(lacking);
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
            if (layer.Pixels) PixelCache::Get().Add(KeyOf(layer.Shown()), layer.Pixels);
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
        const Layer& Shown() const { return Of->layers[Place]; }
    };

    // Adds the layers of the picture to `parts`, and notes those that aren't drawn yet.
    void NoteLayers(const LayeredPicture& picture) {
        for (size_t i = 0; i < picture.layers.size(); ++i) {
            const Layer& layer = picture.layers[i];
            parts.push_back(PixelCache::Get().Find(KeyOf(layer)));
            if (parts.back()) continue;
            const bool isNew = places.emplace(layer.Key, all.size()).second;
            if (isNew) all.push_back({&picture, i, nullptr});
        }
    }
    // Gives the picture those of its missing layers that are drawn by now.
    void GiveTo(Unfinished& picture) const {
        for (size_t i = 0; i < picture.Parts.size(); ++i)
            if (!picture.Parts[i]) picture.Parts[i] = all[places.at(picture.Of->layers[i].Key)].Pixels;
    }
    // Forgets the layers that were noted last. Earlier ones have to stay: pictures that are made in this frame need
    // them, and `places` tells where they are in the list.
    void DropLast(size_t count) {
        for (; count > 0; --count) {
            places.erase(all.back().Shown().Key);
            all.pop_back();
        }
    }

    std::vector<Undrawn> all;
    std::unordered_map<uint64_t, size_t> places; // index in `all`, by the layer's key
    std::vector<Unfinished> begun;               // the pictures for which this frame has time
    std::vector<PixelsRef> parts;                // the layers of all these pictures
};

// Orders the only layer of this picture. Pictures that look the same share one order.
void LayeredPicture::Order() {
    static std::unordered_map<uint64_t, std::weak_ptr<PixelOrder>> all; // the orders, by the layer's key
    constexpr size_t Many = 256;
    if (all.size() >= Many) std::erase_if(all, [](const auto& entry) { return entry.second.expired(); });
    const Layer& layer = layers[0];
    std::weak_ptr<PixelOrder>& others = all[layer.Key];
    std::shared_ptr<PixelOrder> order = others.lock();
    if (!order) {
        const bool isUrgent = !pixels;
        order = std::make_shared<PixelOrder>(
            layer.Size,
            [key = Missing::KeyOf(layer), draw = Drawing(0)] { return PixelCache::Get().FindOrDraw(key, draw); },
            isUrgent);
        others = order;
    }
    ordered = {std::move(order), layer, wanted};
}

bool LayeredPicture::IsMadeBehindFrames() const {
    return layers.size() == 1 && layers[0].Size >= large && !PixelCache::Get().Find(Missing::KeyOf(layers[0]));
}
void LayeredPicture::TakeOrdered() {
    if (!ordered.Future || !ordered.Future->IsDone()) return;
    // This is no longer the wanted look, but it is closer to that than the one that is shown.
    Show(ordered.Look, ordered.Future->Pixels(), ordered.Of.X, ordered.Of.Y);
    ordered.Future = nullptr;
}

// Orders the large pictures, which are drawn in the background, and removes them from the list.
void LayeredPicture::OrderLarge(std::vector<LayeredPicture*>& pictures) {
    const auto large = std::stable_partition(
        pictures.begin(), pictures.end(), [](const LayeredPicture* picture) { return !picture->IsMadeBehindFrames(); });
    std::vector<std::shared_ptr<PixelOrder>> orders; // also older orders, in case they were dropped
    for (LayeredPicture* const picture : std::span(large, pictures.end())) {
        picture->TakeOrdered();
        if (!picture->pixels) picture->softly.MarkLate();
        if (!picture->ordered.Future) picture->Order();
        orders.push_back(picture->ordered.Future);
    }
    pictures.erase(large, pictures.end());
    PixelOrder::Begin(orders);
}

void LayeredPicture::Make(const std::vector<LayeredPicture*>& unready, std::optional<double> patience) {
    const FramePart part("figures");
    // Both are static, so that their memory is used again in each frame.
    static std::vector<LayeredPicture*> pictures;
    static Missing missing;

    // Sorts the pictures by their importance, and finds out which layers they have.
    pictures.assign(unready.rbegin(), unready.rend());
    std::stable_partition(pictures.begin(), pictures.end(),
                          [](const LayeredPicture* picture) { return !picture->pixels; });
    if (patience && pictures.size() > mostPictures) pictures.resize(mostPictures);
    InGroups(pictures, [](LayeredPicture* picture) {
        picture->layers.clear();
        picture->Plan(picture->layers);
    });
    if (patience) OrderLarge(pictures);

    // Draws the layers that nobody has drawn yet.
    missing.Note(pictures, patience ? MostWork() : INT_MAX);
    const std::span<Unfinished> complete = missing.Draw(patience);

    // Puts together the pictures that have all their layers now.
    InGroups(complete, [](const Unfinished& picture) { picture.Of->Compose(picture.Parts); });
    missing.Clear();
}

// The box around all parts. A single pixel if there are none.
static PixelBox BoxAround(const auto& layers, std::span<const PixelsRef> parts) {
    if (parts.empty()) return {0, 0, 1, 1};
    PixelBox box{INT_MAX, INT_MAX, INT_MIN, INT_MIN};
    for (size_t i = 0; i < parts.size(); ++i) {
        const int left = layers[i].X + parts[i]->X, top = layers[i].Y + parts[i]->Y;
        box = {std::min(box.Left, left), std::min(box.Top, top), std::max(box.Right, left + parts[i]->Width),
               std::max(box.Bottom, top + parts[i]->Height)};
    }
    return box;
}

namespace {
// The image on which the layers are laid, and the range of columns in each row that isn't empty any more.
struct Whole {
    explicit Whole(const PixelBox& box)
        : Surface(NewImage(box.Right - box.Left, box.Bottom - box.Top)),
          Seen(static_cast<size_t>(box.Bottom - box.Top), {box.Right - box.Left, 0}) {}

    void Lay(const KeptPixels& part, int left, int top) {
        auto* const to = reinterpret_cast<uint32_t*>(cairo_image_surface_get_data(Surface));
        const size_t perRow = static_cast<size_t>(cairo_image_surface_get_stride(Surface)) / sizeof(uint32_t);
        for (int row = 0; row < part.Height; ++row) {
            const KeptPixels::Span seen = part.Seen[static_cast<size_t>(row)];
            if (seen.End <= seen.First) continue;
            const size_t under = static_cast<size_t>(top + row);
            Seen[under] = {std::min(Seen[under].First, left + seen.First), std::max(Seen[under].End, left + seen.End)};
            const auto* const from = reinterpret_cast<const uint32_t*>(part.Row(row));
            PixelRows::Lay(to + under * perRow + left + seen.First, seen.End - seen.First, from + seen.First);
        }
    }

    cairo_surface_t* Surface;
    std::vector<KeptPixels::Span> Seen;
};
} // namespace

void LayeredPicture::Compose(std::span<const PixelsRef> parts) {
    if (ordered.Future && ordered.Future->IsDone()) ordered.Future = nullptr; // the order is no longer needed
    if (parts.size() == 1) return Show(wanted, parts[0], layers[0].X, layers[0].Y);
    const PixelBox box = BoxAround(layers, parts);
    Whole whole(box);
    for (size_t i = 0; i < parts.size(); ++i)
        whole.Lay(*parts[i], layers[i].X + parts[i]->X - box.Left, layers[i].Y + parts[i]->Y - box.Top);
    cairo_surface_mark_dirty(whole.Surface);
    Show(wanted, std::make_shared<KeptPixels>(whole.Surface, std::move(whole.Seen)), box.Left, box.Top);
}
