// Gives money to the clan. A player can do that only a few times a day.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Control_Donation_Multy;
class Image;
class Text;
enum class enum_CostType : int32_t;

// Asks whether the player gives the clan so much of his own money. question: the key of a text
void AskForDonation(enum_CostType currency, int64_t price, const char* question, Delegate_ConfirmReceive_Cost answer);

// A gift that the table has beyond the first two, which have parts of their own in the window.
class ListItem_Donation : public ListItem {
public:
    void Show(int gift);
    void ClickDonate();

    Ref<Text> Text_Title;
    Ref<Image> Image_Goods, Button_Give;
    List<Ref<Text>> Text_Values; // as Text_DonateTypeValue1
};

class Control_Donation : public UICon {
public:
    void Open() override;
    void Close() override;
    void SetRemain(int i32Remain); // shows how often the player can still donate today, and what he can pay
    // The kinds of donations, as the table Define has them (MunpaDonation), which can have more.
    enum Gift { Coins = 1, Gold, MuchGold };
    void Donate(int gift); // asks how often, or whether the player really wants to pay

    Ref<Text> Text_RemainDonationCount;
    List<Ref<Image>> Button_Donate; // for the first two gifts
    List<Ref<Image>> _Image_DonateTypeValue1, _Image_DonateTypeValue2;
    // In this order: the clan's experience, the items and the contribution that the donation brings, and its price.
    List<Ref<Text>> Text_DonateTypeValue1, Text_DonateTypeValue2;
    List<Ref<ListItem_Donation>> ListItem_MoreDonations; // for all others
    Ref<::Control_Donation_Multy> Control_Donation_Multy;
};
