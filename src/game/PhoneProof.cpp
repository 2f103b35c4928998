/*
 * Handlers for the checked phone proof, ready before dynamic initialisation begins.
 */
#include "game/PhoneProof.h"

constinit Handlers<> PhoneProof::Answered;
