// The dark screen of the power-saving mode, in which the character plays on automatically. It shows the time, where the
// character is and what it has gained. UIManager switches the mode on and off.
#pragma once

#include "ui/settings/SaveModeItems.h"

class Button;
class Image;
class MapInfo;
class RectTransform;
class Text;

// How the device is connected.
enum class NetworkStatus : int32_t { None = 0, WIFI = 1, LTE = 2 };

class SaveModeCon : public SaveModeItems {
public:
    void SaveModeStart(); // forgets what was shown the last time
    void SaveModeEnd();

    // --- News
    void AddMoney(int64_t coins); // coins: negative when the character has paid
    void AddExp(float exp);
    void SetDie();                                         // the player's character has died
    void SetMapName(const std::shared_ptr<MapInfo>& map);  // the character has entered another part of the map
    void SetRemainDungeonTime(uint32_t dungeonRemainTime); // dungeonRemainTime: in seconds

    // --- Time
    void SetTime();
    void UpdateUI(); // called once in `interval`, by which it also advances the time since the death
    Routine UpdateBatteryStatus();
    Routine UpdateTimer();
    Routine UpdateCurrentTimer();
    static NetworkStatus GetNetworkStatus();

    // --- The name of a pressed item, shown above it. Without a target it is hidden
    void ClickItem(const Ref<SceneObject>& target, const std::string& name);
    void RemoveClickItem() { ClickItem(nullptr, ""); }

    // --- Playing on while the client is closed
    void SetOfflineObj();
    void ClickOfflineMode();
    void OfflineMove_ConfirmRecive(bool confirm);

    void SetSafeArea(bool bOnOff); // true: fits the screen; false: has its usual size again

    float earnExp = 0, needExp = 0; // experience gained in this mode; what the level needs in all
    int64_t earnMoney = 0;          // coins gained in this mode; negative when more were spent
    float interval = 60;            // seconds between two calls of UpdateUI
    float activeTime = 0;           // minutes since the mode began
    std::optional<float> dieTime;   // minutes since the death, while they are counted

    Ref<Text> Text_MapName, Text_Time, Text_CurrentDay, Text_CurrentTime, Text_EarnCoin, Text_EarnExp, Text_DieTime,
        Text_DungeonTime, Text_Offline, Text_WhenOffline, _itemNameText;
    Ref<SceneObject> _touchBlocker;
    Ref<Image> Image_BG, Image_Offline, Image_BatteryFill, Image_WifiOrLte;
    Ref<Button> Button_OfflineMode;
    // Hold parts of the main screen during this mode.
    Ref<SceneObject> SaveModeUICon, SaveModeUILeftCon;
    Ref<RectTransform> ActionButtonParent, MainMenuParent, LeftIconParent;

protected:
    void Enabled() override { RemoveClickItem(); }
    void Disabled() override;
    void Step() override;

private:
    void SetMoney(); // these two show what was gained
    void SetExp();
    void WriteDeath();
    float Minutes() const { return interval / 60; } // that pass between two calls of UpdateUI
    int lastOrientation = 0;
};
