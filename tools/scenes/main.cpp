// Paints the large pictures of the game: the town's chapters, which levels uncover piece by piece and the home page
// then wears; the jigsaws, our other games, and the card album; and those of the townsfolk who have only a head among
// the emoji. A new picture is a function in a file of its own, and a line here or in Postcards.h. Animals that move
// and can be touched aren't painted: they live in TownPicture.qml.
// Usage: scenes EMOJI TO WEB [NAME], three folders; pictures in WEB aren't packed with the game.
#include "tools/scenes/album/Postcards.h"
#include "tools/scenes/drawing/Pencil.h"
#include "tools/scenes/drawing/Townsfolk.h"
#include "tools/scenes/fair/FairPlaces.h"
#include <QCoreApplication>
#include <QThreadPool>

void paintFloors(const QDir&to), paintTownSquare(const QDir&emoji, const QDir&to);
void millLane(Scene&), fullKitchen(Scene&), bridgeSquare(Scene&), grandmasGarden(Scene&), tinkerYard(Scene&),
    greenhouse(Scene&), wishingTree(Scene&), soapStreet(Scene&), harbour(Scene&), eggHunt(Scene&), pumpkinTrial(Scene&),
    scarfForAll(Scene&), loveLetters(Scene&), cheeseSpeech(Scene&), firstLantern(Scene&), trams(Scene&),
    owlPost(Scene&), cloudHarbour(Scene&), tramsPoster(Scene&), owlPostPoster(Scene&), cloudHarbourPoster(Scene&),
    tramsForWeb(Scene&), owlPostForWeb(Scene&), cloudHarbourForWeb(Scene&), boatsComingHome(Scene&),
    townOnOneBlanket(Scene&), snowballSaturday(Scene&), everythingInBloom(Scene&), firstLoafOfTheDay(Scene&),
    dancingInTheStreet(Scene&);
QImage inFrame(const QImage& picture);

struct Town {
    const char* name;
    void (*paint)(Scene&);
    int height = 2160; // the picture ends there
    bool isForWeb = false;
};
static const Town pictures[] {
    { "chapter00_Skin", millLane },
    { "chapter01_Skin", fullKitchen },
    { "chapter02_Skin", bridgeSquare },
    { "chapter03_Skin", grandmasGarden },
    { "chapter04_Skin", tinkerYard },
    { "chapter05_Skin", greenhouse },
    { "chapter06_Skin", wishingTree },
    { "chapter07_Skin", soapStreet },
    { "chapter08_Skin", harbour },
    { "daily8_Skin", eggHunt },
    { "halloween_Skin", pumpkinTrial },
    { "christmas_Skin", scarfForAll },
    { "valentine_Skin", loveLetters },
    { "thanksgiving_Skin", cheeseSpeech },
    { "newyear_Skin", firstLantern },
    { "Puzzle_Harbour", boatsComingHome, 1360 },
    { "Puzzle_Picnic", townOnOneBlanket, 1360 },
    { "Puzzle_SnowDay", snowballSaturday, 1360 },
    { "Puzzle_Garden", everythingInBloom, 1360 },
    { "Puzzle_Bakehouse", firstLoafOfTheDay, 1360 },
    { "Puzzle_StreetParty", dancingInTheStreet, 1360 },
    { "game_trams", trams, 480 },
    { "game_owlpost", owlPost, 480 },
    { "game_clouds", cloudHarbour, 480 },
    { "poster_trams", tramsPoster, 760 },
    { "poster_owlpost", owlPostPoster, 760 },
    { "poster_clouds", cloudHarbourPoster, 760 },
    { "com.vantorel.trams", tramsForWeb, 1400, true }, // named as the phone's store knows the game
    { "com.vantorel.owlpost", owlPostForWeb, 1400, true },
    { "com.vantorel.clouds", cloudHarbourForWeb, 1400, true },
};

static void save(const QImage& image, const QString& file, int quality = -1)
{
    if (!image.save(file, nullptr, quality))
        qFatal("%s can't be written", qPrintable(file));
}

int main(int count, char** arguments)
{
    const QCoreApplication program(count, arguments);
    if (count < 4)
        qFatal("usage: scenes EMOJI TO WEB [NAME]");
    const QDir emoji(arguments[1]), to(arguments[2]), web(arguments[3]);
    for (const QString& name : withBusts())
        save(pictureOf(emoji, name), to.filePath(QString("figure_%1.png").arg(name)));
    paintFloors(to);
    QThreadPool painters; // one for each core
    painters.start([&] { paintTownSquare(emoji, to); });
    const auto paint = [&](const QDir& folder, const QString& name, const std::function<void(Scene&)>& scene,
                           const QRectF& area, int width) {
        if (count == 4 || name.contains(arguments[4]))
            painters.start([=, &emoji] {
                Scene made(emoji, area);
                scene(made);
                made.painter.end();
                const bool isCutOut = qAlpha(made.image.pixel(0, 0)) == 0; // its edges are transparent
                const QImage image = isCutOut ? made.image : made.image.convertToFormat(QImage::Format_RGB32);
                save(width == image.width() ? image : image.scaledToWidth(width, Qt::SmoothTransformation),
                    folder.filePath(name + (isCutOut ? ".webp" : ".jpg")), isCutOut ? 92 : 88);
                if (name.startsWith("Puzzle_"))
                    save(inPencil(image), folder.filePath(name + "_Sketch.webp"), 90);
                else if (name.endsWith("_Skin") && !name.startsWith("chapter")) // a festival's wallpaper, framed small
                    save(inFrame(image), folder.filePath(name + "_Framed.webp"), 90);
            });
    };
    for (const auto& [name, scene, height, isForWeb] : pictures)
        paint(isForWeb ? web : to, name, scene, QRectF(0, 0, 1080, height), 1080);
    for (const auto& group : { townCards(), wildCards(), rideCards(), skyCards(), bandCards(), playCards(),
             albumPictures(), packPictures(), monthPictures() })
        for (const auto& [card, scene, height, width] : group)
            paint(to, card, scene, QRectF(0, 0, 1080, height), width);
    for (const auto& places : { expeditionPlaces(), seasonPlaces(), festivalPlaces() })
        for (const auto& [board, scene] : places)
            paint(to, QString("Place_%1").arg(board), scene, fairArea, int(fairArea.width()));
}
