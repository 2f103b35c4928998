#include "engine/draw/Painter_Frame.h"

#include "engine/FrameTimes.h"
#include "engine/draw/NewImage.h"

// --- What was ordered

std::shared_ptr<Painter::Coming> Painter::Coming::Want(const PixelKey& key) {
    std::shared_ptr<Coming>& one = All[key];
    if (!one) one = std::make_shared<Coming>(key);
    one->LastWanted = PicturesBegun;
    return one;
}
float Painter::Coming::FadeIn(const PixelKey& key) {
    const auto found = All.find(key);
    if (found == All.end()) return 1;
    found->second->LastWanted = PicturesBegun;
    return found->second->Softly.Show("a picture");
}
Painter::Coming::Shown Painter::Coming::PixelsNow() {
    if (Order->IsDone()) return {Order->Pixels(), Softly.Show("a picture")};
    const auto other = Others.find(WithoutSize(Key));
    if (const PixelsRef pixels = other == Others.end() ? nullptr : other->second.Pixels.lock()) {
        return {pixels,
                Softly.Show("a picture"),
                {static_cast<float>(Key.Width) / static_cast<float>(other->second.Width),
                 static_cast<float>(Key.Height) / static_cast<float>(other->second.Height)}};
    }
    // For another tint the same pixels are needed, so they are mostly kept.
    const PixelKey plain = Key.WithoutTint();
    if (const PixelsRef pixels = plain == Key ? nullptr : PixelCache::Get().Find(plain)) {
        const auto part = [](uint32_t channel) { return std::min(static_cast<float>(channel) / 255, 1.f); };
        return {.Pixels = pixels,
                .Strength = Softly.Show("a picture"),
                .Tint = Color(part(PixelTint::RedOf(Key.Tint)), part(PixelTint::GreenOf(Key.Tint)),
                              part(PixelTint::BlueOf(Key.Tint)))};
    }
    Softly.MarkLate();
    return {};
}
void Painter::Coming::BeginPicture() {
    constexpr int Few = 30, VeryFew = 6; // pictures
    ++PicturesBegun;
    std::erase_if(All, [](const auto& entry) {
        Coming& one = *entry.second;
        // While a window grows, pixels in another size are soon wanted instead of these.
        if (!one.Order->IsDone()) return one.LastWanted == PicturesBegun - VeryFew && PixelOrder::Drop(one.Order);
        // For a part of a large picture, the pixels of another size would show another part.
        if (one.Key.Is() != PixelKey::OfPart)
            Others[WithoutSize(one.Key)] = {one.Order->Pixels(), one.Key.Width, one.Key.Height};
        return one.Softly.Strength() >= 1 || one.LastWanted < PicturesBegun - Few;
    });
    // Now and then, entries are removed whose pixels are gone, so that the list doesn't grow for ever.
    static size_t many = 4096;
    if (Others.size() < many) return;
    std::erase_if(Others, [](const auto& entry) { return entry.second.Pixels.expired(); });
    many = std::max(many, 2 * Others.size());
}

// --- The frame

Painter::Frame::Frame(int width, int height) : Surface(NewFrameImage(width, height)) {
    Steps.SetSize(width, height);
}

void Painter::Frame::Await(std::optional<double> patience) {
    Begin();
    const double toDraw = patience ? Steps.Expected() : 0;
    const auto timeFor = [&](const FrameBudget::AtLeast& atLeast) {
        return patience ? FrameBudget::TimeToWait(atLeast, *patience, toDraw) : PixelOrder::Forever;
    };
    PixelOrder::Await(Things, timeFor(FrameBudget::ForThings));
    PixelOrder::Await(Pictures, timeFor(FrameBudget::ForPictures));
    ForgetOrders();
}
void Painter::Frame::ForgetOrders() {
    Pictures.clear();
    Things.clear();
}

Painter::Painter(int width, int height) {
    Open(width, height);
}
Painter::~Painter() = default;

void Painter::Open(int newWidth, int newHeight) {
    width = std::clamp(newWidth, 1, 16384);
    height = std::clamp(newHeight, 1, 16384);
    uint64_t version = 0;
    if (frame) {
        version = frame->Version;
        frame->Begin();  // what it has ordered may be wanted again
        frame = nullptr; // frees the old picture first, since two at a time take much memory
    }
    frame = std::make_unique<Frame>(width, height);
    frame->Version = version + 1;
    PixelCache::Get().MakeRoomFor(static_cast<size_t>(width) * static_cast<size_t>(height));
    Begin();
}

void Painter::Resize(int newWidth, int newHeight) {
    if (newWidth != width || newHeight != height) Open(newWidth, newHeight);
}

void Painter::SwapPictures(Painter& other) {
    // The new number is two higher than both old ones. So whoever knew either picture sees that more has changed than
    // the boxes of the last change.
    const uint64_t version = std::max(frame->Version, other.frame->Version) + 2;
    std::swap(frame, other.frame);
    frame->Version = other.frame->Version = version;
}

void Painter::Clear(const Color& color) {
    if (!frame->Once.empty()) {
        frame->OnceBefore.swap(frame->Once);
        frame->Once.clear();
    }
    frame->Begin(); // in case nobody has looked at the last frame
    frame->ForgetOrders();
    frame->NewTexts = 0;
    frame->HasLateTexts = false;
    if (patience) Coming::BeginPicture();
    frame->Steps.Begin(Premultiplied(color));
}

void Painter::EndBehind() {
    frame->Steps.EndBehind();
}
bool Painter::RepeatBehind() {
    if (!frame->Steps.RepeatBehind()) return false;
    frame->Once.swap(frame->OnceBefore); // the shapes of the last frame are still there for the next one
    return true;
}

void Painter::Finish() const {
    if (frame->Steps.IsEmpty()) return;
    if (const size_t count = frame->CountAwaited(); count > 0) {
        const FramePart waiting("waiting for", [count] { return fmt::format("{} pictures", count); });
        frame->Await(patience);
    }
    const FramePart part("pixels");
    cairo_surface_flush(frame->Surface);
    frame->Steps.Run(reinterpret_cast<uint32_t*>(cairo_image_surface_get_data(frame->Surface)),
                     static_cast<size_t>(cairo_image_surface_get_stride(frame->Surface)) / sizeof(uint32_t));
    if (frame->Steps.Changed().empty()) return;
    cairo_surface_mark_dirty(frame->Surface);
    ++frame->Version;
}

bool Painter::TakeTimeForText(size_t length) {
    constexpr size_t Long = 100; // bytes; a long text counts once more for each further part of that length
    const size_t before = frame->NewTexts;
    frame->NewTexts += 1 + length / Long;
    return !patience || FrameBudget::HasTimeForText(before, *patience);
}

bool Painter::IsIncomplete() const {
    return patience && (!Coming::All.empty() || frame->HasLateTexts);
}

const uint8_t* Painter::Pixels() const {
    Finish();
    return cairo_image_surface_get_data(frame->Surface);
}
double Painter::TimeOfWhole() const {
    return frame->Steps.ExpectedAtMost();
}
uint64_t Painter::Version() const {
    Finish();
    return frame->Version;
}
const std::vector<PixelBox>& Painter::Changed() const {
    return frame->Steps.Changed();
}
int Painter::BytesPerRow() const {
    return cairo_image_surface_get_stride(frame->Surface);
}

Color Painter::PixelAt(int x, int y) const {
    if (x < 0 || y < 0 || x >= width || y >= height) return Color::Clear;
    uint32_t pixel;
    std::memcpy(&pixel, Pixels() + static_cast<size_t>(y) * BytesPerRow() + static_cast<size_t>(x) * 4, 4);
    float alpha = static_cast<float>(pixel >> 24) / 255.f;
    if (alpha <= 0) return Color::Clear;
    auto channel = [&](int shift) { return std::min(1.f, static_cast<float>(pixel >> shift & 255) / 255.f / alpha); };
    return {channel(16), channel(8), channel(0), alpha};
}

bool Painter::SavePicture(const std::string& path) const {
    Finish();
    return cairo_surface_write_to_png(frame->Surface, path.c_str()) == CAIRO_STATUS_SUCCESS;
}
