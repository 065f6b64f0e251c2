// What the player does with money and gems beside the floor's business: saving up, and changing money.
#pragma once

class HospitalBuilder;
struct ShopOffer;

// `inShop` is the piggy bank's place there.
void AddSavings(HospitalBuilder& builder, const ShopOffer& inShop);
