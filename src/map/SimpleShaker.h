// Shows the hits that a character takes, each at its moment: pushes the body, lets the character react, and shows the
// damage over its head. Hits may overlap, but each new one starts the push again.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Character;
class Clickable;
class _TextData_AttackInfo;

class SimpleShaker : public Component {
public:
    // How the number of a hit's damage looks, if not as usual.
    struct ShakerData {
        Vector3 _AddPos;        // moves the number away from its usual place
        std::string _TextColor; // "#RRGGBB"
    };
    static const ShakerData _MultyAttack_Template; // for the extra damage of an attack

    enum Report { ReportNothing = 0, ReportNumber = 1, ReportMiss = 2 }; // what is shown over the character's head

    // A hit that the character takes.
    struct Impact {
        float Wait = 0; // seconds until it lands
        std::string Sound;
        Report Tells = ReportNothing;
        uint32_t Damage = 0;    // packed as DamageDetail says, like each value of More
        bool TellsLife = false; // the server has told how much life an NPC has left
        Ref<Clickable> Attacker;
        bool IsCritical = false;
        bool HasExtraEffect = false;                      // shows the effect of any hit beside that of the blow
        List<uint32_t> More;                              // the damage of further hits by the same blow
        const _TextData_AttackInfo* AttackInfo = nullptr; // how such a blow looks; null for skills and effects
        std::optional<ShakerData> Style;
    };
    void ShakeMe(const Impact& hit);
    void ShakeMe_On_Miss_NotPlayer(const Impact& hit); // shows neither a push nor a number
    // Shows them over the own character, EachTime seconds apart.
    void WriteMessage(const List<std::string>& Messages, float EachTime);
    void StopAllAct(); // ends the push; hits that are still to land end only when the object is hidden
    void Reset();      // puts the body back to where it rests

    Vector3 Origincpos; // the body's position at rest
    Ref<Character> myChar;
    // How far a push moves the body; for how long, and how often, it's put there again (seconds)
    float fAmount = 0.025f, fDuration = 0.09f, ffreq = 0.015f;
    // The numbers of further hits follow each other after so many seconds, each UsualStep higher.
    float _AddDamageWaitTime = 0.1f;
    static constexpr Vector3 UsualStep{0, 0.35f, 0};
    // A template that sets UseNomalizedWaitTime gives its character a step of its own.
    bool UseNomalizedWaitTime = false;
    Vector3 AddDamageDistance{0, 0.3f, 0};

protected:
    void Started() override;
    void Disabled() override { StopAllAct(); }

private:
    Routine Shake(float wait);
    Routine Land(Impact hit);
    Routine ShowDamage(Impact hit);
    Routine Write(List<std::string> messages, float each);

    RunningRoutine ShakeRoutine;
};
