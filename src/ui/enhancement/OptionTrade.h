// The exchange of an item's special options. A stone draws all three lines anew; with a better stone the player can
// lock up to two lines, which then stay. UpgradeCon_OptionTrade and UICon_Confirm_OptionTrade each have an object of
// this class.
#pragma once

#include "engine/Containers.h"

#include <span>

struct SP_StatChange_Choice;
struct SP_StatChange_Result;
class ItemLiveData_New;
class _TextData_ItemCreationInfo;
class _TextData_ItemInfo_New;

// Which draws a stone is for on the page for exchanging options: some kinds have draws of their own (OptionDraw).
enum class UpgradeCon_OptionTrade_TradeCon_State : int32_t {
    Type7 = 0, // OptionStone::ForAny
    Type6 = 1, // HeroKeeping
    Type5 = 2, // HeroPlain
    TypeDefault = 3
};

class OptionTrade {
public:
    static constexpr int Lines = 3, MostLocks = 2;

    // --- Locked lines
    bool Toggle(int line); // locks or unlocks a line; false if no more lines can be locked
    bool IsLocked(int line) const { return Locks.Contains(line); }
    // The price of so many draws, which rises with the number of locks; 0 without a material.
    int Cost(const _TextData_ItemInfo_New* material, int draws = 1) const;
    // The OptionDraw that each of the two asks for. The window has no separate ones for heroic stones; servers expect
    // that. stones: a value of OptionStone.
    int DrawOnPage(UpgradeCon_OptionTrade_TradeCon_State state, bool canLock) const;
    static int DrawInWindow(int stones);

    // --- Requests
    void Ask(int type, uint64_t equipment, uint64_t material); // for a draw; type: a value of OptionDraw
    void AskForOpenDraw();                                     // for one that the player has left without a choice
    void Choose(int type, uint64_t equipment);                 // type: an OptionChoice
    // The server's answers. Each goes to the page or the window that has sent the last request of its kind, even if it
    // comes late (OptionTrade_Answers.cpp).
    static void Receive(const SP_StatChange_Result& answer);
    static void Receive(const SP_StatChange_Choice& answer);

    // --- The drawn options. The server's answer can hold several arrangements, from which the player chooses one.
    struct Arrangement {
        Array<int, Lines> Keys; // the keys of the three options, as in _Array_UniqueEffect of an item; 0: no option
    };
    void Unpack(std::span<const uint32_t> words, uint64_t equipment);
    Arrangement Current() const { return Drawn.Get(Chosen); }
    void TakeOver(ItemLiveData_New& equipment) const; // gives Current to the item, except for locked lines
    void Forget() { Drawn.Clear(); }
    // The key of an option; type: the option's number in messages of the server.
    static int KeyOf(const _TextData_ItemInfo_New& equipment, uint32_t type);
    // Whether there are options for this item.
    static bool CanDraw(const _TextData_ItemInfo_New& equipment);
    static const _TextData_ItemCreationInfo* OptionOf(int key); // null if there is no such option

    List<int> Locks;                    // the locked lines, in the order in which the player locked them
    List<int> Kept;                     // the lines that were locked in the last request
    Dictionary<int, Arrangement> Drawn; // by the place in the server's answer
    int Chosen = 0;                     // a place in Drawn: the first one until the player chooses another
    static constexpr int OldLines = -1; // in place of a place in Drawn: the item keeps its options
    int ChoiceOf(int place) const;      // the OptionChoice that asks the server for them

private:
    bool HasAskedLast() const { return lastToAsk == this; }
    bool HasChosenLast() const { return lastToChoose == this; }
    static const OptionTrade *lastToAsk, *lastToChoose;
};
