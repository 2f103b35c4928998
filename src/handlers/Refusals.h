// What the server says to what was asked.
#pragma once

// Whether it refused; the player is told why.
bool IsRefused(int result);
