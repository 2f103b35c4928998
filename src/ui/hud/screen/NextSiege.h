// The banner of the main screen with the days until the next siege: of the castle of the clans, or else of the castle
// for which servers fight. The function is in EntranceButtons.cpp.
#pragma once

class BaseScreenUI;

void ShowNextSiege(BaseScreenUI& screen, bool on); // does nothing if no siege is planned
