# A parcel from the summer.
music calm
stage hills
doll ren at=-1.2,0,0.4 turn=right
doll mio at=1.2,0,0.8
camera at=0,1.6,0 far=12
fade in
sound thud volume=0.5
: その小包は、\nさわると少しあたたかかった。 | The parcel was a little warm to the touch.
ren: 差出人、「夏」。\n宛先、「みなさん」。 | From: "Summer". To: "Everybody".
sound paper
mio: ひまわりのたねだよ。三千つぶ。\n一軒にひとつぶずつ。 | Sunflower seeds. Three thousand. One for each house.
ren: この国に三千軒もあったっけ。 | Are there three thousand houses in this country?
mio: あまった分は、落としていいって。 | It says we may drop the rest.
music off time=1
fade out
