// A film: an animated WebP that runs on the game's clock, so it stands still while it is hidden. Its sound is a sound
// of its own, started beside it.
#pragma once
#include "engine/scene/Node.h"
#include <QBuffer>
#include <QImage>
#include <QImageReader>

class Film : public Node {
    Q_OBJECT
public:
    explicit Film(QQuickItem* parent = nullptr);
    void play(const QByteArray& webp);
    void stop(); // the picture stays, the end is not reported
    bool isPlaying() const { return m_playing; }
    std::function<void()> onEnded; // always comes after play(), also when the film can't be read

    void onTick(double dt) override;

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private:
    QBuffer m_file;
    QImageReader m_reader;
    QImage m_picture;
    double m_left = 0; // seconds until the next picture
    bool m_playing = false;
};
