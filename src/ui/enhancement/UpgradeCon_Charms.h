// The base of the panels that enhance equipment. Charms can protect it there, so that a failure doesn't lower it.
#pragma once

#include "engine/Callback.h"
#include "ui/enhancement/UpgradeCon_Base.h"

class UpgradeCon_Charms : public UpgradeCon_Base {
public:
    // Why charms can't protect the chosen items now.
    enum class WhyNot {
        NotOffered, // neither the window nor this stone has a use for charms, so the player doesn't see them
        TooHigh,    // one of them has reached a step from which nothing protects it
        Refused     // they are locked, or the stone is one of feasts
    };
    std::optional<WhyNot> WhyNotProtected() const; // empty if they can
    bool CheckUseProtectItem() const { return !WhyNotProtected(); }

    virtual void ClickProtectedCheck() = 0; // asks whether the items shall be protected, or ends that
    void SwitchProtection(bool isOn);
    void DropProtection() { SwitchProtection(false); }
    bool bIsProtectedItem = false; // the chosen items are protected

    // Shows the player's charms and how many an attempt with that stone needs. Switches the protection off if he has
    // too few.
    void ShowCharms(int stone, int needed);
    int ChosenStone() const; // the player's stone in the slot, or the usual stone if he has none there

protected:
    explicit UpgradeCon_Charms(Steps steps = Steps::None) : UpgradeCon_Base(steps) {}

    virtual List<uint64_t> Remaining() const { return List_Equips; } // the chosen items that are still to be enhanced
    static int CharmsFor(const Item& item, int stone); // how many charms protect the item's next step with that stone
    void AskForProtection(Callback<void(bool)> answer, const std::string& terms);
    // Says how many charms that takes, and how many the player has.
    std::string TermsOfProtection(const char* key, int64_t needed) const;
};
