// The townsfolk, for Scene::thing. The last four have only a head among the emoji, and get a body here.
#pragma once
#include "tools/scenes/drawing/Scene.h"

constexpr auto alex = "👨🏼‍🔧", rosalie = "👩🏻‍🌾", andrew = "👨🏾‍🍳",
               benjamin = "👨🏻‍🎨", lena = "👩🏽‍🏫", robert = "👨🏽‍🌾",
               william = "🤵🏾‍♂️";
constexpr auto george = "George", lily = "Lily", max = "Max", victoria = "Victoria",
               dancingVictoria = "Victoria_Dances";

QImage pictureOf(const QDir& emoji, const QString& name); // of an emoji, or of somebody painted here
QStringList withBusts(); // figures that the game needs as pictures: those four, and all outfits
