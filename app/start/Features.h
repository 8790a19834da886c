// What the start asks of the features of the game. Each has a source of its own, like FeaturesShop.cpp. Whoever builds
// a feature adds it here, in its place: from the top of the house.
#pragma once

void PlugInFeatures(); // gives low floors what they need of higher ones, before anything is loaded

void PlugInMenu();

void PlugInTileGame();

void PlugInCards();
void BeginCards(); // all Begin… functions are called once the main menu is there

void PlugInTeams();

void PlugInPromotion();

void PlugInPass();
void LoadPassTables();
void LoadPass();

void PlugInEvents();
void LoadEvents();
void BeginEvents();

void PlugInFair();
void LoadFairTables();
void LoadFair();

void PlugInOffers();
void BeginOffers();

void PlugInBelt(); // Andrew's belt and the collectors
void LoadBeltTables();
void LoadBelt();

void PlugInShop();
