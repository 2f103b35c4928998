// Whatever the server runs in the field: monsters and bosses, townspeople, gates and signs of a siege, summoned
// creatures. Its row of the NPC table and its description say more.
#pragma once

#include "world/Character.h"

class Image;
class NPCInfo;
class Text;
class _TextData_NPCInfo_New;

class NPC : public Character {
public:
    // --- Life in the field (NPC.cpp)
    void Init(const Newcomer& now) override;
    void OnRemove() override;
    void SetModel();                      // the body of its kind
    void AppearEff();                     // the effect with which it appears
    void CastleSignBoardEff();            // the glow of a sign in a siege
    std::string GetName() const override; // without any marks, as the chat, messages and buttons say it
    // What its labels say: the one over its head, with the name from the table, and the one on the bar of a boss.
    enum class Label { OverHead, BossBar };
    std::string TextOf(Label label) const;
    std::string GetAttSound(int anim, bool cri) override;
    enum class SiegeRole { None, SacredObject, Gate };
    bool SiegeNPC_Check() const;              // it is a gate or a sacred object of a siege
    SiegeRole SiegeNPC_ArrayCheck() const;    // which of them
    bool FightsForCastle() const;             // it belongs to a side, which the colour of its name shows
    const _TextData_NPCInfo_New* Row() const; // null when the NPC table has none
    int Index() const;                        // in that table; 0 before it is known

    // --- Selection, talk, marks (NPC.cpp)
    void ShowOutLine() override;
    void HideOutLine() override;
    void ClickIcon();                              // it turns to the player, then talks
    void LookAt(const Vector3& Position) override; // gates, towers and boards never turn, whomever they strike
    void LookAtFunction(const Vector3& pos);       // turns there; sets fTalkDelay to how long that takes
    void OldLookAt();                              // turns back after a talk, or cancels the talk
    void TestValPos(int iXval, int iYval); // puts it on that tile, for developers; the server knows nothing of it
    void OnNpcSpeechProcess();             // while it idles, it sometimes says one of its lines

    // --- What it does and how fast (NPC.cpp)
    void Stiffness() override;
    void Hit(const TakenHit& hit) override;
    void Play_DamagedSound() override;
    void StopHit() override;
    void OnMove(const Int3& left, float _speed) override;
    void SetWalkAnimationSpeed() override;
    void SetMoveAnimationSpeed() override;
    void OnAttack(const std::string& strAnim) override;
    void OnIdle() override;
    void SetCollider(const Vector3& center, float radius, float height);
    void SetBodySizePos(float x, float y);
    void SetScale(float scale);

    // --- Its bar, the measuring of damage, and the end (NPC_Hp.cpp)
    void SetNPCHp(int HP, float Delay) override; // its life in per cent, after so many seconds
    Routine DelayHp(int HP, float Delay);
    int GetHPPer() override { return lifePercent; }
    void SetHPMP(int cur);  // the same in points, at once
    void SetHPMP_Percent(); // a blow lands: lets the trailing bar come down to its life
    Routine HpProcessCoroutine();
    void ResetHPProcess();             // the trailing bar is there already
    void AddDamageMeasure(int damage); // adds to what the player sees of his damage in this fight
    Routine DamageMeasureCo();
    void CleanUpDamageMeasureCoroutine();
    void DieNow(bool b_DieSound) override;
    void OnDieFinished() override;
    void AlreadyDead(uint32_t time) override;
    Routine DisAppear(uint32_t time); // the body dissolves after so many milliseconds

    // --- Quest marks and the colour of its name (NPC_Quest.cpp)
    void SetNpcQuestUI_New(); // finds its mark, for SetNameColor
    // Shows the mark of a quest with this name, or none, and the name in its colour, unless that is to be hidden.
    void SetNameColor(const std::string& strIcon);
    bool CheckMainQuestTarget_New(); // a running quest or request names it as its target
    // The arrow leads to it: for the story's quest or, while that isn't accepted, because it offers it or for another.
    bool IsSoughtForQuest();
    Routine QuestEffCor(NPC_QuestType questType, QuestEffectType effectType, std::string soundEffName);
    // The glow of such a mark; effectType One: it lasts, Two: it flashes now and then.
    void SetOnQuestFX(NPC_QuestType questType, QuestEffectType effectType);
    void SetOffQuestFX(NPC_QuestType questType, QuestEffectType effectType);
    Ref<SceneObject>& CurQuestFX(NPC_QuestType questType, QuestEffectType effectType) {
        return QuestFXs[static_cast<int>(effectType) + static_cast<int>(questType) * 2];
    }
    static std::string GetQuestString(NPC_QuestType questType, QuestEffectType effectType);

    std::shared_ptr<NPCInfo> npcInfo; // describes its model
    float liveMoveAniSpeed = 1;       // how fast its animation of moving plays; a factor
    float fTalkDelay = 0.2f;          // seconds from a press until it talks: it turns to the player first
    Quaternion OldRotate;             // its rotation when it came
    Ref<EffectEndEvent> CastleEffect;
    RunningRoutine _HpProcessCoroutine, effCoroutine, damageMeasureCoroutine, talkCoroutine;
    int lifePercent = 100;
    int64_t totalDamage = 0;
    float startHitTime = 0, lastHitTime = 0;                       // game time
    bool isQuestTarget = false;                                    // its name is green; see SetNameColor
    Array<Ref<SceneObject>, 8> QuestFXs;                           // see CurQuestFX
    static constexpr float OnEffInterval = 10, OffEffInterval = 3; // seconds between two flashes, and of a flash

    // --- Parts of its template
    Ref<SceneObject> Body_Offset, HudCanvas;
    Ref<SceneObject> GridLayoutGroup; // name, role and icons
    Ref<Text> Text_Role, Text_DamageMeasure;
    Ref<SceneObject> QuestContainer, Button_QuestIcon, Button_Icon;
    Ref<Image> Image_QuestIcon, ownerDebugImage;
    Ref<Image> Image_BossMonster; // may be missing
    Ref<SceneObject> HpMpContainer;
    Ref<Image> Fill_Hp, delayHPBar;    // delayHPBar follows Fill_Hp
    Ref<SceneObject> TargetDisPlayCon; // holds the mark of the player's target

protected:
    // --- (NPC.cpp)
    void Disabled() override;

private:
    Routine DelayLookAtCoutine(int index, uint32_t of);

    // --- (NPC_Hp.cpp)
    void ShowLife(int left, int most); // keeps what is left of its life, and fills its bar

    // --- (NPC_Quest.cpp)
    bool IsNamedAnyway(const _TextData_NPCInfo_New& row) const; // its name shows even while it isn't selected
    void ShowName(bool isChosen);                               // or hides it, while the NPC lives
    void ShowQuestMark(const std::string& name, const _TextData_NPCInfo_New& row);
    void ColourName(const _TextData_NPCInfo_New& row);
    void SetOffAllQuestFX();
};
