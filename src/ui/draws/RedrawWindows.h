// Which windows show what can be drawn again: one for each kind, and two older ones that ask by the same numbers. What
// the server tells is for those that are open.
#pragma once

struct SP_REDRAWLIST;
enum class GachaType : int32_t;
enum class enum_UICon : int32_t;

namespace RedrawWindows {
enum_UICon Of(int asked); // a ConfirmType; UICon_None for what can't be drawn again
enum_UICon Of(GachaType drawn);

void ShowList(const SP_REDRAWLIST& list);        // of all that still wait for the player's choice
void ShowDrawn(int asked, int place, int drawn); // instead of what was in that place
void ShowWithoutKept(int asked);                 // the player has kept one, and the others still wait
} // namespace RedrawWindows
