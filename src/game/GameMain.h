// The game itself: what the server has told about the player and the world, every manager, and the rules over that
// state. The login scene makes it, and it lives until the player comes back to the login.
//
//     Game().money                            the state, grouped by topic under game/state/
//     Game().CheckInvenCnt()                  the rules over it, grouped by topic under game/rules/
//     Game().UIManager_->UIOpen(...)          the managers
//     GameMain::GetTranslationFile(key, "<NAME>", name)   texts with places, which need no object; plain ones: Words.h
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "game/rules/AutoRules.h"
#include "game/rules/CharacterRules.h"
#include "game/rules/FieldMap.h"
#include "game/rules/GameEffects.h"
#include "game/rules/GameSounds.h"
#include "game/rules/GameTexts.h"
#include "game/rules/GameTime.h"
#include "game/rules/ItemRules.h"
#include "game/rules/QuestFlow.h"
#include "game/rules/SocialRules.h"
#include "game/rules/WarpRules.h"
#include "game/state/AccountState.h"
#include "game/state/CastleState.h"
#include "game/state/ClanState.h"
#include "game/state/DungeonState.h"
#include "game/state/EventState.h"
#include "game/state/GrowthState.h"
#include "game/state/HuntingState.h"
#include "game/state/ItemState.h"
#include "game/state/QuestState.h"
#include "game/state/RunState.h"
#include "game/state/SceneLinks.h"
#include "game/state/SocialState.h"

#include <span>

enum class RewardType : int32_t;

class GameMain : public Component,
                 public SceneLinks,
                 public RunState,
                 public AccountState,
                 public ItemState,
                 public GrowthState,
                 public QuestState,
                 public EventState,
                 public DungeonState,
                 public ClanState,
                 public CastleState,
                 public SocialState,
                 public HuntingState,
                 public GameTexts,
                 public GameTime,
                 public GameSounds,
                 public GameEffects,
                 public FieldMap,
                 public WarpRules,
                 public ItemRules,
                 public AutoRules,
                 public CharacterRules,
                 public SocialRules,
                 public QuestFlow {
public:
    static Ref<GameMain> Instance; // null before the first login scene; Game() gives the object itself

    GameMain();
    ~GameMain() override;

    // --- Computed values, and values whose change is announced
    int TotalDia() const { return freeDia + rubies; } // all diamonds that a price can be paid with
    bool IsWorldServer() const { return worldTeam != 0; }
    void SetWorldTeam(int value);
    bool IsPause() const { return bPaused; }
    int MAX_REINFORCEMENT() const;          // the highest step of enhancement
    int itemEnchantMax() const;             // the highest step to which the older bag enhances
    int cashEnchantMax() const;             // the same for equipment of the cash shop
    int MAX_UPGRADE_PROTECTE_LIMIT() const; // from this step on, charms can't protect the equipment
    // Values of the own character. Without a character the getters return 0 or false, and the setters do nothing.
    int Tendency() const;    // the grade, see PkGrades; his points are PlayData::tendency
    int munpa_Class() const; // the rank in his clan, a MunpaMemberClass
    bool bPkMode() const;
    bool bLifeAction() const;
    void SetLifeAction(bool on);
    int MyOriginPcIndex() const;
    void SetMyOriginPcIndex(int value);

    // --- Gems and emblems
    std::shared_ptr<GemData> GetEquipGemData(int pageIdx, int slotIdx); // null for an empty slot
    std::shared_ptr<GemData> GetGemData(int64_t unique);
    int GetEmblemCount(int index) const { return Dic_EmblemData.Get(index); }

    // --- Start, pause, memory, developer hooks (GameMain_Life.cpp)
    void OnScreenRotaion();   // called when the device was turned
    void MemoryClear();       // gives memory that nothing uses any more back to the device, if it is plenty
    void GMMemoryClear();     // gives all of it back, also that of cached body files of players, NPCs and pets
    void DeviceMemoryCheck(); // sets how many body files are cached, by the memory of the device

    // --- Entering a map and leaving the game (GameMain_Zone.cpp)
    Routine MainProcess(); // connects to the server with ConnectZone
    Routine ConnectZone(); // waits until the server lets the character in
    // Loads a map behind a black screen, as the loading screen otherwise does. When it is black, the server hears that
    // the map is ready; when it begins to clear, the game starts on that map.
    void MapLoadProcess();
    void Recive_FadeOutEnd();
    void Recive_FadeInStart();
    Routine MapLoadEnd(); // called when a map is loaded: starts the game on it with the functions below
    Routine MapEnter();
    void MapStart();
    static Handlers<bool> MapEntered; // the argument: whether this is the first map since the sign-in
    static Handlers<> MapIsReady;     // raised when the game runs on the new map
    Routine ZonePlay();               // calls GameMainLoop every half second while bGameLoop; each map starts it anew
    void GameMainLoop();
    void DungeonClear(); // notes that the player has left the dungeon
    void Logout();       // forgets the account, tells the publisher and goes to the sign-in
    void GoCharSelect(); // signs out and comes back to the choice of a character; GoServerSelect: of a server
    void GoServerSelect();
    void DisConnect_ConfirmRecive(); // ends the client in three seconds, after the player has read that he is cut off
    void QuitApplication();
    void FB_Google_Error(); // a sign-in service has failed: the client ends or starts anew
    void AppRestart_ConfirmReceive(bool bConfirm);
    void SetAppleLogin(const std::string& authorizationCode); // the device has signed the player in with Apple
    Routine AppleLogin(std::string authorizationCode);        // fetches the key that stands for this sign-in
    void LogOutCall();                                        // only tells the publisher that the player has signed out

    // --- A purchase in the device's store has ended (handlers/shops/CashShop.cpp)
    void PayResultCall(const std::string& strMessage); // "Success", or why not
    void PayResultCancel(const std::string& strMessage);

    // --- Settings words, defines, preferences (GameMain_Settings.cpp)
    void SetSetting(std::span<const uint32_t> uSetting); // takes over all settings words from the server
    void SetTexture_Quality();                           // takes over the player's setting
    void SetFrameRate(); // as the player's setting says, or what saves power while the screen is dark
    // Flag 0 hides the window of this type.
    void Emergency_Block_UI(uint32_t type, uint32_t flag);
    // true: the server counts failed attempts of this kind, for a bonus
    bool SynthesisDefine_Check(RewardType rewardType);
    static void SetPlayerPrefs(const std::string& strKey, int iKey); // keeps the value iKey on this device

    // --- From a window to the goods that the cash shop sells for it
    void OpenCashShopFromContents(int cashID); // cashID: the goods to show

protected:
    // --- Called by the engine (GameMain_Life.cpp)
    void Created() override;
    void Step() override;
    void PauseChanged(bool paused) override;
};

// The game state. Throws when there is none; the engine then only ends the current step, not the client.
GameMain& Game();
