// Tells the player over everything else, loading screens too, that the client connects again.
#pragma once

void ShowReconnectOverlay(bool on);
