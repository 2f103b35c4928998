// The entries of the buff bar and the buff window. Characters keep some of them as records of their buffs. Times are on
// the clock of TimeConvert, but for states: ask SecondsLeft.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"
#include "protocol/KnownNumbers.h"

class EffectEndEvent;
enum class AtlasType : int32_t;
enum class enum_SmallBuffType : int32_t;

struct BuffPicture {
    std::string Name; // empty: no picture
    AtlasType Atlas{};
};

// An effect on somebody, as its icon shows it (DrawBuffIcon).
class ShownEffect {
public:
    virtual ~ShownEffect() = default;
    virtual BuffPicture GetSprite() { return {}; }
    virtual bool Helps() = 0; // false: it harms; states such as stun do, too
};

// An entry of the buff bar. Numbers of buffs and of items can be the same, so that the bar tells entries apart by
// i32Index and BuffInfoSmallIcon::Source.
class IBuff_Base : public ShownEffect {
public:
    virtual int i32Index() = 0;
    virtual std::string GetName() = 0;
    virtual std::string GetNameAndLevel() = 0;
    virtual bool bHasBuff() = 0;               // whether the effect still works
    virtual bool bPassive() { return false; }  // whether it lasts without an end
    virtual float fNomarized_RemainTime() = 0; // the part of its time that has passed, 0 to 1
    virtual enum_SmallBuffType BuffType() = 0; // its kind, by which Helps decides
    bool Helps() override;

    // --- For the buff window
    virtual std::string GetExplain() = 0;
    virtual float Get_EndTime() = 0;
    virtual std::string Get_BuffEffect() = 0;
    // How long it still works, unless it is passive. Below 0 while the server hasn't taken back yet what has ended.
    virtual float SecondsLeft();
    virtual std::string GetText_Time(); // the same as a text
};

// A buff that the server has put on a character.
class csBuff_ApplyInfo : public IBuff_Base {
public:
    enum_SmallBuffType BuffType() override;
    int i32Index() override { return _i32BuffIndex; }
    BuffPicture GetSprite() override;
    std::string GetName() override;
    std::string GetNameAndLevel() override;
    bool bHasBuff() override;
    float fNomarized_RemainTime() override;
    std::string GetExplain() override;
    float Get_EndTime() override { return _fEndTime; }
    std::string Get_BuffEffect() override;
    std::string GetText_Time() override; // empty for buffs from the system that have no end
    bool IsBuff();                       // false: the table says that it harms

    float _fStartTime = 0, _fEndTime = 0;
    int _i32BuffIndex = 0, _i32BuffLevel = 0;
    Ref<EffectEndEvent> objEffect; // what shows the buff on the character
    bool _IsActive = true; // false once the buff has ended; what is still being made to show it then goes at once
};

// The penalty of a wanted player, which depends on his rank among the wanted.
class csBuff_Villain : public IBuff_Base {
public:
    enum_SmallBuffType BuffType() override;
    int i32Index() override { return _i32Index; }
    BuffPicture GetSprite() override;
    std::string GetName() override;
    std::string GetNameAndLevel() override { return GetName(); }
    bool bHasBuff() override { return _i32Index != 0; }
    float fNomarized_RemainTime() override;
    std::string GetExplain() override;
    float Get_EndTime() override { return _fEndTime; }
    std::string Get_BuffEffect() override { return GetExplain(); }

    void Lasts(uint32_t milliseconds, bool isGrace);

    int _i32Index = 0; // the rank; 0: not wanted
    float _fStartTime = 0, _fEndTime = 0;
    bool _isGrace = false; // the time of grace: a worse rank has just ended
};

// The effect of a talisman that gives the player a guardian or a transform for some time. Its name is the same for all
// of a kind, so the explanation says which one it is.
class TalismanBuff : public IBuff_Base {
public:
    enum_SmallBuffType BuffType() override;
    BuffPicture GetSprite() override;
    std::string GetName() override;
    bool bHasBuff() override;
    float fNomarized_RemainTime() override;
    std::string GetExplain() override { return GetNameAndLevel(); }
    float Get_EndTime() override { return _fEndTime; }

    float _fStartTime = 0, _fEndTime = 0;

protected:
    TalismanBuff(int talisman, const char* nameKey) : talisman(talisman), nameKey(nameKey) {}

private:
    const int talisman; // the item number
    const char* const nameKey;
};

class csSinsu_ApplyInfo : public TalismanBuff {
public:
    csSinsu_ApplyInfo() : TalismanBuff(KnownItem::GuardianTalisman, "UI.Tap.BuffList.Suho") {}
    int i32Index() override { return _i32SinsuIndex; }
    std::string GetNameAndLevel() override;
    std::string Get_BuffEffect() override;

    int _i32SinsuIndex = 0;
};

class csTransform_ApplyInfo : public TalismanBuff {
public:
    csTransform_ApplyInfo() : TalismanBuff(KnownItem::TransformTalisman, "UI.Tap.BuffList.Transform") {}
    int i32Index() override { return _i32TransformIndex; }
    std::string GetNameAndLevel() override;
    std::string Get_BuffEffect() override;

    int _i32TransformIndex = 0;
};

// The effect of an item for some time: of a talisman, or a short one.
class ItemEffect : public IBuff_Base {
public:
    explicit ItemEffect(int item) : item(item) {}
    enum_SmallBuffType BuffType() override;
    int i32Index() override { return item; }
    BuffPicture GetSprite() override;
    std::string GetName() override;
    std::string GetNameAndLevel() override { return GetName(); }
    bool bHasBuff() override;
    float fNomarized_RemainTime() override;
    std::string GetExplain() override;
    float Get_EndTime() override;
    std::string Get_BuffEffect() override { return GetExplain(); }

private:
    const int item;
};

// The special ability of the player's class.
class ClassAbility : public IBuff_Base {
public:
    enum_SmallBuffType BuffType() override;
    int i32Index() override;
    BuffPicture GetSprite() override;
    std::string GetName() override;
    std::string GetNameAndLevel() override { return GetName(); }
    bool bHasBuff() override { return i32Index() != 0; }
    bool bPassive() override { return true; }
    float fNomarized_RemainTime() override { return 0; }
    std::string GetExplain() override;
    float Get_EndTime() override { return 0; }
    std::string Get_BuffEffect() override { return GetExplain(); }
};

// A state such as stun or sleep on a character.
class ApplySpecialSkill : public IBuff_Base {
public:
    enum_SmallBuffType BuffType() override;
    int i32Index() override { return _i32SpcialSkillIndex; }
    BuffPicture GetSprite() override;
    std::string GetName() override;
    std::string GetNameAndLevel() override { return GetName(); }
    bool bHasBuff() override;
    float fNomarized_RemainTime() override;
    std::string GetExplain() override;
    float Get_EndTime() override;
    float SecondsLeft() override;
    std::string Get_BuffEffect() override { return GetExplain(); }

    int _i32SpcialSkillIndex = 0;
    float _fEndTime = 0; // real time since the client's start
    Ref<EffectEndEvent> objEffect;
};
