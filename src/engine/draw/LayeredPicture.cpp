#include "engine/draw/LayeredPicture.h"

#include <span>

#include <cairo.h>

#include "engine/Cores.h"
#include "engine/FrameTimes.h"
#include "engine/draw/MissingLayers.h"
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
constexpr size_t mostPictures = 200;    // so many are made in one frame at the most
constexpr size_t largeFrom = 256 * 256; // number of pixels from which on drawing takes milliseconds
} // namespace

// Orders the only layer of this picture. Pictures that look the same share one order.
void LayeredPicture::Order() {
    static std::unordered_map<uint64_t, std::weak_ptr<PixelOrder>> all; // the orders, by the layer's key
    constexpr size_t Many = 256;
    if (all.size() >= Many) std::erase_if(all, [](const auto& entry) { return entry.second.expired(); });
    const Layer& layer = layers[0];
    std::weak_ptr<PixelOrder>& others = all[layer.Key];
    std::shared_ptr<PixelOrder> order = others.lock();
    if (!order) {
        const auto kind = pixels ? PixelOrder::Kind::Usual : PixelOrder::Kind::Urgent;
        order = std::make_shared<PixelOrder>(
            layer.Size,
            [key = Missing::KeyOf(layer), draw = Drawing(0)] { return PixelCache::Get().FindOrDraw(key, draw); }, kind);
        others = order;
    }
    ordered = {std::move(order), layer, wanted};
}

bool LayeredPicture::MustBeOrdered() const {
    return layers.size() == 1 && layers[0].Size >= largeFrom && !PixelCache::Get().Find(Missing::KeyOf(layers[0]));
}
void LayeredPicture::TakeOrdered() {
    if (!ordered.Future || !ordered.Future->IsDone()) return;
    // This is an older look, since the wanted one would be in the cache. But it is closer to that than what is shown.
    Show(ordered.Look, ordered.Future->Pixels(), ordered.Of.X, ordered.Of.Y);
    ordered.Future = nullptr;
}

// Orders the large pictures, which are drawn in the background, and removes them from the list. As soon as such an
// order is done, its pixels are in the PixelCache. Then the picture stays in the list, and is composed like any other.
void LayeredPicture::OrderLarge(std::vector<LayeredPicture*>& pictures) {
    const auto firstLarge = std::stable_partition(
        pictures.begin(), pictures.end(), [](const LayeredPicture* picture) { return !picture->MustBeOrdered(); });
    std::vector<std::shared_ptr<PixelOrder>> orders; // also older orders, in case they were dropped
    for (LayeredPicture* const picture : std::span(firstLarge, pictures.end())) {
        picture->TakeOrdered();
        if (!picture->ordered.Future) picture->Order();
        orders.push_back(picture->ordered.Future);
    }
    pictures.erase(firstLarge, pictures.end());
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
    missing.Note(pictures, patience ? Missing::MostWork() : INT_MAX);
    const std::vector<LayeredPicture*>& complete = missing.Draw(patience);

    // Puts together the pictures that have all their layers now.
    InGroups(complete, [](LayeredPicture* picture) { picture->Compose(); });
    if (patience) // what has to wait for a later frame comes softly then
        for (const LayeredPicture* const picture : unready)
            if (!picture->pixels) picture->softly.MarkLate();
    missing.Clear();
    for (LayeredPicture* const picture : pictures) picture->layers.clear(); // only the cache keeps their pixels
}

// The box around all layers. A single pixel if there are none.
static PixelBox BoxAround(const std::vector<LayeredPicture::Layer>& layers) {
    if (layers.empty()) return {0, 0, 1, 1};
    PixelBox box{INT_MAX, INT_MAX, INT_MIN, INT_MIN};
    for (const LayeredPicture::Layer& layer : layers) {
        const int left = layer.X + layer.Pixels->X, top = layer.Y + layer.Pixels->Y;
        box = {std::min(box.Left, left), std::min(box.Top, top), std::max(box.Right, left + layer.Pixels->Width),
               std::max(box.Bottom, top + layer.Pixels->Height)};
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

void LayeredPicture::Compose() {
    if (ordered.Future && ordered.Future->IsDone()) ordered.Future = nullptr; // the order is no longer needed
    if (layers.size() == 1) return Show(wanted, layers[0].Pixels, layers[0].X, layers[0].Y);
    const PixelBox box = BoxAround(layers);
    Whole whole(box);
    for (const Layer& layer : layers)
        whole.Lay(*layer.Pixels, layer.X + layer.Pixels->X - box.Left, layer.Y + layer.Pixels->Y - box.Top);
    cairo_surface_mark_dirty(whole.Surface);
    Show(wanted, std::make_shared<KeptPixels>(whole.Surface, std::move(whole.Seen)), box.Left, box.Top);
}
