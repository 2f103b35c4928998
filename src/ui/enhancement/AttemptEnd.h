// What comes of an attempt to enhance an item, by the result code of the server's answer, as all panels tell and show
// it, and what it does to the item.
#pragma once

#include <cstdint>
#include <memory>
#include <optional>

class ItemLiveData_New;
enum class ResultType : int32_t;
enum class State_Type : int32_t;

struct AttemptEnd {
    int Result = 0;
    const char* Text = nullptr; // the key of what the player is told; null for nothing
    // The popup with the item's new step (UICon_ConfirmWin_UpgradeReward): its title, and the colour of the step for a
    // colour tag; null for that of the text around it.
    const char *Title = "UI.UPGRADE.RESULT_FAIL", *StepColour = nullptr;
    ResultType Played{}; // on a full screen. Error: nothing was tried, and the stone isn't used up
    // What has become of the item, as its cell shows it if it is tried with others. Down1 stands for any lost steps.
    std::optional<State_Type> Cell;
    bool IsLoss = false; // the item is broken or damaged

    static AttemptEnd Of(int result);

    // The EnchantGroup of a stone, which decides what the stone does; the usual one for null.
    static int GroupOf(const std::shared_ptr<ItemLiveData_New>& stone);

    // --- The item after an attempt. group: that of the stone
    struct Answer {
        int Result = 0; // SUCCESS, or an ENUM_ALL_ERROR_ENCHANT_... that says what the failure did
        int Detail = 0; // the item's new step, after a success or a fall
    };
    // Changes the item, and takes a broken one from the bag. All players hear of the step to which it has risen, if the
    // table wants that.
    static void Renew(ItemLiveData_New& target, const Answer& answer, int group);
};
