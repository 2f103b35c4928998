// Finds the window that shows a kind of pieces that can be drawn again, and passes the server's messages to it while it
// is open. Two older windows use the same numbers and get them, too.
#pragma once

struct SP_REDRAWLIST;
enum class ConfirmType : int32_t;
enum class GachaType : int32_t;
enum class enum_UICon : int32_t;

namespace RedrawWindows {
enum_UICon Of(ConfirmType asked); // UICon_None if that kind can't be drawn again
enum_UICon Of(GachaType drawn);

void AskForList(GachaType drawn);                        // once the player has seen what was drawn in place of a piece
void ShowList(const SP_REDRAWLIST& list);                // shows all pieces that wait for the player's decision
void ShowDrawn(ConfirmType asked, int place, int drawn); // shows the piece that has replaced the one in that place
void ShowWithoutKept(ConfirmType asked); // the player has kept a piece: shows the others that still wait
} // namespace RedrawWindows
