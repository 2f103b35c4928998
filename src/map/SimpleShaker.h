// Shows the hits that a character takes, each at its moment: pushes the body, lets the character react, and shows the
// damage over its head. Quick hits overlap; only the push starts anew.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Character;
class _TextData_AttackInfo;

class SimpleShaker : public Component {
public:
    struct ShakerData {
        Vector3 _AddPos;        // moves the number
        std::string _TextColor; // "#RRGGBB"
    };

    enum Report { ReportNothing = 0, ReportNumber = 1, ReportMiss = 2 }; // what shows over its head

    // The blow lands after fWaitTime. DamageReport is a Report. type and attackerType are the ids of both characters,
    // nHP is the rest of an NPC's life in per cent (-1: unknown), AddDamage what further hits do, AddDamageWaitTime the
    // time between them.
    void ShakeMe(float fWaitTime, const std::string& hitSound, int DamageReport, uint32_t uDamage, uint32_t type,
                 int nHP, uint32_t attackerType, bool Critical, const List<uint32_t>& AddDamage,
                 float AddDamageWaitTime, int EffNum = 0, const ShakerData* shakerData = nullptr,
                 const _TextData_AttackInfo* AttackInfo = nullptr);
    // Without a push and a number.
    void ShakeMe_On_Miss_NotPlayer(float fWaitTime, const std::string& hitSound, int DamageReport, uint32_t uDamage,
                                   uint32_t type, int nHP, uint32_t attackerType, const List<uint32_t>& AddDamage,
                                   float AddDamageWaitTime, int EffNum);
    void WriteMessage(const List<std::string>& Messages, float EachTime); // over the own character
    void StopAllAct();
    void Reset(); // the body rests again

    Vector3 Origincpos; // where the body rests
    Ref<Character> myChar;
    float fAmount = 0.025f, fDuration = 0.09f, ffreq = 0.015f; // of a push: its width, its length and its steps
    float _AddDamageWaitTime = 0.1f;
    bool UseNomalizedWaitTime = false; // the time above and the step below hold for further hits
    Vector3 AddDamageDistance{0, 0.3f, 0};
    bool isPlaying = false;

protected:
    void Started() override;
    void Disabled() override { StopAllAct(); }

private:
    struct Blow;
    Routine Shake(float wait, bool hasAttacker);
    Routine Hit(Blow blow);
    Routine ShowDamage(Blow blow);
    Routine Write(List<std::string> messages, float each);

    float fShakeLeft = 0;
    RunningRoutine ShakeRoutine;
};
