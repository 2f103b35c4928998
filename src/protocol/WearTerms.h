// Who can wear a piece of equipment: the client shows it in all windows and tells why not, and the server refuses.
#pragma once

// What it depends on. _TextData_ItemInfo_New::WhyNotWear fills it in for the client, Hero::CanWear for the server.
struct Wearer {
    bool IsOfClass = false;   // whether the piece is for his class
    bool HasItsLevel = false; // whether he has reached the level from which it can be worn
};

// Also told about other things that aren't for his class.
constexpr const char* NotForHisClass = "BaseScreenUI.EquipAndUse.1787.60";

// The text that tells why he can't; null if he can. A new condition, such as his faction, belongs here. "<LEVEL>" in
// the text is the level of the piece.
constexpr const char* WhyNotWear(const Wearer& who) {
    if (!who.IsOfClass) return NotForHisClass;
    return who.HasItsLevel ? nullptr : "SYSTEM.NEED_LEVEL";
}
