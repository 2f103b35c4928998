// Finds the window that shows a kind of pieces that can be drawn again, and passes the server's messages to it while it
// is open. Two older windows use the same numbers and get them, too.
#pragma once

struct SP_REDRAWLIST;
enum class GachaType : int32_t;
enum class enum_UICon : int32_t;

namespace RedrawWindows {
enum_UICon Of(int asked); // asked: a ConfirmType; UICon_None if that kind can't be drawn again
enum_UICon Of(GachaType drawn);

void ShowList(const SP_REDRAWLIST& list);        // shows all pieces that wait for the player's decision
void ShowDrawn(int asked, int place, int drawn); // shows the piece that has replaced the one in that place
void ShowWithoutKept(int asked);                 // the player has kept a piece: shows the others that still wait
} // namespace RedrawWindows
