// Tells the player over everything else, loading screens too, that the client connects again.
#pragma once

void ShowReconnectOverlay(bool on);
void ShowReconnectQueue(int place); // the server is full and lets the player wait
