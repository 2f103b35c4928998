#include "engine/world/PictureBehind.h"

#include "engine/draw/Painter.h"

PictureBehind::PictureBehind() = default;
PictureBehind::~PictureBehind() = default;
bool PictureBehind::Prepare(const Painter& painter) {
    if (behind) return false;
    behind = std::make_unique<Painter>(painter.Width(), painter.Height());
    behind->Clear(Color::Black);
    behind->Pixels();
    return true;
}
Painter& PictureBehind::For(Painter& painter, bool isNeeded) {
    if (isNeeded) Prepare(painter);
    if (!behind) return painter;
    if (isNeeded) behind->Resize(painter.Width(), painter.Height());
    // When the second picture begins or ceases to be used, both painters swap their pictures. So what was seen before
    // is still there, and most of it needn't be drawn again.
    const bool isSwitched = isUsed != isNeeded;
    isUsed = isNeeded;
    if (isSwitched && behind->Width() == painter.Width() && behind->Height() == painter.Height()) {
        behind->SwapPictures(painter);
        painter.Begin();
        painter.Clear(Color::Black);
    }
    // After this picture, the other one still has to be drawn completely. So this one gets less time.
    const auto shorter = [&](double patience) { return std::max(patience - painter.TimeOfWhole(), patience / 2); };
    behind->SetPatience(painter.Patience() ? std::optional(shorter(*painter.Patience())) : std::nullopt);
    return isNeeded ? *behind : painter;
}
