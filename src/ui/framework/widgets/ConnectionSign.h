// The signs of the connection: on the main screen, and on the dark one that saves power. Each ping paints both anew.
#pragma once

#include "engine/Ref.h"

class Image;

namespace ConnectionSign {
// Has up to five bars, and fewer of them the longer the connection's answers take. averagePing: in milliseconds
void ShowBars(const Ref<Image>& sign, double averagePing);
// Only tells how the device is connected, and is hidden while it isn't.
void ShowKind(const Ref<Image>& sign);
} // namespace ConnectionSign
