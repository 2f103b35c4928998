// The one long-lived object of the client: what the server has told about the player and the world, the way to every
// manager, and the rules over that state. It is placed in the first scene and lives until the client ends.
//
//     Game().money                            the state, grouped by topic under game/state/
//     Game().CheckInvenWeight(5)              the rules over it, grouped by topic under game/rules/
//     Game().UIManager_->UIOpen(...)          the managers
//     GameMain::GetTranslationFile("UI.OK")   texts, which need no object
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
    static Ref<GameMain> Instance; // none before the first scene; see Game()

    GameMain();
    ~GameMain() override;

    // --- Values worked out at each reading, and values whose change tells others
    int TotalDia() const { return freeDia + rubies; } // what a diamond price can be paid with
    bool IsWorldServer() const { return worldTeam != 0; }
    void SetWorldTeam(int value);
    bool IsPause() const { return bPaused; }
    int MAX_REINFORCEMENT() const;
    int MAX_UPGRADE_PROTECTE_LIMIT() const;
    // Of the own character; without one they read 0 or false and keep nothing.
    int Tendency() const;
    bool bPkMode() const;
    void SetPkMode(bool on);
    bool bLifeAction() const;
    void SetLifeAction(bool on);
    int MyOriginPcIndex() const;
    void SetMyOriginPcIndex(int value);

    // --- Gems and emblems
    std::shared_ptr<GemData> GetEquipGemData(int pageIdx, int slotIdx); // none for an empty place
    std::shared_ptr<GemData> GetGemData(int64_t unique);
    int GetEmblemCount(int index) const { return Dic_EmblemData.Get(index); }

    // --- Life of the object, memory, developer hooks (GameMain_Life.cpp)
    void OnScreenRotaion();   // the device was turned
    void MemoryClear();       // only logs: what nobody refers to is freed by itself
    void GMMemoryClear();     // forgets all descriptions of bodies
    void DeviceMemoryCheck(); // how many of them are kept

    // --- Entering a map and leaving the game (GameMain_Zone.cpp)
    Routine MainProcess(); // connects, by the next one
    Routine ConnectZone(); // until the server lets the player in
    Routine MapLoadEnd();  // the map is there: the game begins on it, by what follows
    Routine MapEnter();
    void MapStart();
    static Handlers<bool> MapEntered; // true for the first one since the start
    static Handlers<> MapIsReady;     // the game goes on there
    Routine ZonePlay();               // while the game runs: the next one every half second
    void GameMainLoop();
    void DungeonClear(); // the player is in none
    void Logout();       // forgets the account, tells the publisher and goes to the sign-in
    void GoCharSelect(); // to the choice of a character, as the next to that of a server
    void GoServerSelect();
    void DisConnect_ConfirmRecive(bool bConfirm);
    void QuitApplication();
    void FB_Google_Error(); // a sign-in service has failed: the client ends or starts anew
    void AppRestart_ConfirmReceive(bool bConfirm);
    void SetAppleLogin(const std::string& authorizationCode);
    Routine AppleLogin(std::string authorizationCode);
    void LogOutCall(); // only tells the publisher

    // --- A purchase in the store has ended (handlers/shops/CashShop.cpp)
    void PayResultCall(const std::string& strMessage);
    void PayResultCancel(const std::string& strMessage);

    // --- Settings words, defines, preferences (GameMain_Settings.cpp)
    // The bits of a word from `shift` on; initVar has as many set. Settings are read by game/Settings.h.
    static uint32_t GetOut_InBits(uint32_t targetVar, uint32_t initVar, int shift);
    static uint32_t SetSettingVar_InBits(uint32_t targetVar, uint32_t controlVar, int shift, int bit);
    void SetSetting(std::span<const uint32_t> uSetting);
    void SetTexture_Quality();
    Dictionary<enum_UICon, bool>& Emergency_Block_UI(uint32_t type, uint32_t flag); // flag 0 hides that window
    bool SynthesisDefine_Check(RewardType rewardType);                              // failures of that kind are counted
    static void SetPlayerPrefs(const std::string& strKey, int iKey);

    // --- From a window to what the cash shop sells for it (GameMain_CashShop.cpp)
    void OpenCashShopFromContents(int cashID); // for these goods

protected:
    // --- Its own life (GameMain_Life.cpp)
    void Created() override;
    void Step() override;
    void PauseChanged(bool paused) override;
};

// The game state; throws when there is none, so that only the step under way ends.
GameMain& Game();
