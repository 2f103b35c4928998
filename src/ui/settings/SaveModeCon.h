// The dark screen that saves the battery while the character goes on by itself. It tells the time, where the character
// is and what it has gained; the handlers report that to it. The window manager switches it on and off.
#pragma once

#include "ui/settings/SaveModeItems.h"

class Button;
class Image;
class MapInfo;
class RectTransform;
class Text;
enum class NetworkStatus : int32_t;

class SaveModeCon : public SaveModeItems {
public:
    void SaveModeStart();
    void SaveModeEnd();

    // --- Reports of the handlers
    void SetMoney();                                       // shows earnMoney
    void SetExp();                                         // shows earnExp
    void SetDie();                                         // the own character has died
    void SetMapName(const std::shared_ptr<MapInfo>& map);  // the character has come to another part of the map
    void SetRemainDungeonTime(uint32_t dungeonRemainTime); // in seconds

    // --- Time
    void SetTime();
    void UpdateUI();
    Routine UpdateBatteryStatus();
    Routine UpdateTimer();
    Routine UpdateCurrentTimer();
    static NetworkStatus GetNetworkStatus();

    // --- The name of an item over its square; without a target it goes away
    void ClickItem(const Ref<SceneObject>& target, const std::string& name);
    void RemoveClickItem() { ClickItem(nullptr, ""); }

    // --- Playing on without the client
    void SetOfflineObj();
    void ClickOfflineMode();
    void OfflineMove_ConfirmRecive(bool confirm);

    void SetSafeArea(bool bOnOff);

    float earnExp = 0, needExp = 0; // since it is dark; what the level needs
    int64_t earnMoney = 0;          // below 0 when more was spent
    float interval = 60;            // seconds between two ticks of the texts: the clock shows hours and minutes
    float activeTime = 0;           // ticks since it is dark
    int dieTime = 0;                // ticks since the death
    bool isDie = false;             // its text counts on

    Ref<Text> Text_MapName, Text_Time, Text_CurrentDay, Text_CurrentTime, Text_EarnCoin, Text_EarnExp, Text_DieTime,
        Text_DungeonTime, Text_Offline, _itemNameText;
    Ref<SceneObject> _touchBlocker;
    Ref<Image> Image_BG, Image_Offline, Image_BatteryFill, Image_WifiOrLte;
    Ref<Button> Button_OfflineMode;
    // Where parts of the main screen stand meanwhile.
    Ref<SceneObject> SaveModeUICon, SaveModeUILeftCon;
    Ref<RectTransform> ActionButtonParent, MainMenuParent, LeftIconParent;

protected:
    void Enabled() override { RemoveClickItem(); }
    void Disabled() override;
    void Step() override;

private:
    void ForgetGains();
    void WriteDeath();
    int lastOrientation = 0;
};
