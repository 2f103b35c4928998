#include "ui/framework/SafeArea.h"

#include "engine/Device.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"

// The system's bar is at the upper edge when the device is held upright, so it is at the left or right in landscape.
SafeArea SafeArea::Now() {
    const DeviceState& device = Device();
    const Vector2 screen = Input::ScreenSize();
    if (screen.X <= 0 || screen.Y <= 0) return {};
    const auto& rims = device.Rims;
    const bool barLeft = device.BarLeft > 0 && device.Orientation == DeviceState::LandscapeLeft;
    const bool barRight = device.BarRight > 0 && device.Orientation == DeviceState::LandscapeRight;
    const int left = barLeft ? device.BarLeft : rims.Left, right = barRight ? device.BarRight : rims.Right;
    return {{static_cast<float>(left) / screen.X, static_cast<float>(rims.Bottom) / screen.Y},
            {1 - static_cast<float>(right) / screen.X, 1 - static_cast<float>(rims.Top) / screen.Y}};
}
void SafeArea::Fit(RectTransform& rectangle) const {
    rectangle.SetAnchors(Min, Max);
}
