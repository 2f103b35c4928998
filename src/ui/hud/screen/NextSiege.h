// The banner of the main screen with the days until the next siege: of the own castle first, then of all servers'.
// It stands in EntranceButtons.cpp.
#pragma once

class BaseScreenUI;

void ShowNextSiege(BaseScreenUI& screen, bool on); // nothing while none is ahead
