// Scrambles what travels between the game and its server. Each group of four bytes begins anew, so that a message can
// be read as far as it has arrived; one to three bytes at the end stay as they are.
#pragma once

#include "engine/Containers.h"

class Crypt {
public:
    // Three integers that the server knows, too: factor, summand and start. Anything but three changes nothing and
    // gives false. Call it only while no connection carries messages.
    bool setCryptKey(bool bUse, const List<int>& key);

    void encrypt(uint8_t* pData, size_t nSize) const;
    void decrypt(uint8_t* pData, size_t nSize) const;

private:
    bool m_bFun = false;
    // The lower halves of the integers; the upper ones never reach a byte.
    uint16_t m_ConstKey1 = 0, m_ConstKey2 = 0, m_DynamicKey = 0;
};
