// Finds the window that shows a kind of pieces that can be drawn again, and passes the server's messages to it while it
// is open. Two older windows use the same numbers and get them, too.
#pragma once

#include <span>

struct SP_REDRAW;
struct SP_REDRAWLIST;
enum class ConfirmType : int32_t;
enum class GachaType : int32_t;
enum class enum_UICon : int32_t;

namespace RedrawWindows {
enum_UICon Of(ConfirmType asked); // UICon_None if that kind can't be drawn again
enum_UICon Of(GachaType drawn);

void NoteDrawn(GachaType drawn, std::span<const int> pieces); // some may be good enough to wait for his decision
void AskForList(GachaType drawn);          // once the player has seen what was drawn in place of a piece
void ShowList(const SP_REDRAWLIST& list);  // shows all pieces that wait for the player's decision
void ShowDecided(const SP_REDRAW& answer); // he has kept a piece or drawn another one for it, or wasn't allowed to
// After ShowDecided, since he may keep several, one after the other; isKept: the server has kept this one.
void NotifyBulkConfirmAck(ConfirmType asked, bool isKept);
} // namespace RedrawWindows
