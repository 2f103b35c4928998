// A package that grows with the character, a page of the older window of events. Players who have bought it get a
// reward at certain levels.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

#include <optional>

class Image;
class ListItem_WelcomePackage;
class ScrollView;
class Text;
class _TextData_GrowPackage;
struct EventData_1;

class WelcomePackageCon : public Component {
public:
    // Shows the package, whose numbers PackageEvent names. Without one, or once it is over, another tab is chosen.
    void SetWelcomePackage(const std::shared_ptr<EventData_1>& _Package_EventData);
    void ClickReward(const Ref<ListItem_WelcomePackage>& listItem);
    void RewardResult(); // the reward that was asked for has come
    void ClickGoShop();

    List<Ref<ListItem_WelcomePackage>> ListItem_WelcomePackage_;
    Ref<Image> BackgroundImage;
    Ref<Text> Title_Text, Text_EventPeriod, Text_NotBought;
    Ref<ScrollView> ScrollRect_Package;

    WelcomePackageCon() : Component(Steps::None) {}

private:
    void ListSteps(const List<_TextData_GrowPackage*>& steps);
    // arr: the place in the list, which is also the step's bit in PackageEvent; key: its row in the table
    void SetListItem(int arr, int key);
    void ShowProgress(::ListItem_WelcomePackage& row, int level);

    std::shared_ptr<EventData_1> Package_EventData;
    struct Claim {
        uint32_t Package;
        int Step, Place; // the step's row in the table, and its place in the list
    };
    std::optional<Claim> claimed; // the reward that the player has asked for, until it has come
};
