#include "engine/world/PictureBehind.h"

#include "engine/draw/Painter.h"

PictureBehind::PictureBehind() = default;
PictureBehind::~PictureBehind() = default;
bool PictureBehind::Prepare(const Painter& painter) {
    if (behind) return false;
    behind = std::make_unique<Painter>(painter.Width(), painter.Height());
    behind->Clear(Color::Black);
    behind->Pixels(); // draws it, since only that takes the memory
    return true;
}
// What was seen before is still there then, and most of it needn't be drawn again.
void PictureBehind::SwapWith(Painter& painter) {
    if (behind->Width() != painter.Width() || behind->Height() != painter.Height()) return;
    behind->SwapPictures(painter);
}
Painter& PictureBehind::Begin(Painter& painter, bool hasEffects) {
    if (hasEffects) Prepare(painter);
    if (!behind) return painter;
    if (hasEffects) behind->Resize(painter.Width(), painter.Height());
    const bool wasUsed = std::exchange(isUsed, hasEffects);
    if (wasUsed != isUsed) SwapWith(painter);
    // After this picture, the other one still has to be drawn completely. So this one gets less time.
    const auto shorter = [&](double patience) { return std::max(patience - painter.TimeOfWhole(), patience / 2); };
    behind->SetPatience(painter.Patience() ? std::optional(shorter(*painter.Patience())) : std::nullopt);
    return isUsed ? *behind : painter;
}
